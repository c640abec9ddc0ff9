/*
 * Turns a gallery poster or a view from another screen into a picture to share, with an optional
 * name card below it. PosterShare checks the parameters and chooses between an empty state, an
 * error and the Stage. Stage draws the content twice: a full-size copy in OffScreen, whose ref
 * goes to the share panel, and a smaller preview for the user. Sharing stays disabled until the
 * full-size copy counts as loaded and the card no longer awaits its link.
 */
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { isValidElement, useEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, View, type ViewInstance } from 'react-native'
import { execApi, mainApi } from '@/api/client'
import { Color } from '@/components/Color'
import { Easings } from '@/components/Easings'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { useHeader } from '@/components/headers/useHeader'
import { OffScreen } from '@/components/pictures/OffScreen'
import { ScrollView } from '@/components/ScrollView'
import { EmptyList } from '@/components/states/EmptyList'
import { ErrorState } from '@/components/states/ErrorState'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { CardButtons, CardStrip } from '@/features/share/CardStrip'
import { ImageSharePanel, PANEL_HEIGHT } from '@/features/share/ImageSharePanel'
import { useAdviserCard, type AdviserCard } from '@/features/share/useAdviserCard'
import { flagParam, functionParam } from '@/navigation/params'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { Loading } from '@/overlays/Loading'
import { useNativeDriver } from '@/platform/animation'
import { getUid } from '@/store/session'

type Params = Routes['PosterShare']

/** A view that never reports its pictures must not keep the user under the loading overlay. */
const LOAD_TIMEOUT_MS = 10_000

/** Shares a poster of the gallery, or a view that another screen brings along, as a picture. */
export default function PosterShare({ route }: Pick<ScreenProps<'PosterShare'>, 'route'>) {
  const params = readParams(route.params)
  const { card, isMissing, hasFailed, awaitsLink, retry } = useAdviserCard(!params.nameCardDisabled)
  const pic = params.posterItem?.pic
  // Holds the address that failed, not a flag, so a poster with another address is shown without
  // any reset.
  const [brokenPic, setBrokenPic] = useState<string>()
  const [opening, setOpening] = useState({ params: route.params, count: 0 })
  // Setting state while rendering makes React render again before it shows anything, so the old
  // Stage never appears with the new parameters. The comparison ends the loop: the first opening
  // has count 0, the next one 1.
  if (opening.params !== route.params) setOpening({ params: route.params, count: opening.count + 1 })

  useHeader({ background: DARK, tint: Color._fff, barStyle: 'light-content' })

  function renderContent() {
    if (!params.componentView && typeof pic !== 'string') return <EmptyList desc="暂无内容" />
    // While the card is missing but has not failed, this yields `false`, and the screen stays
    // blank until the card arrives.
    if (isMissing) return hasFailed && <ErrorState onRetry={retry} />
    // Retrying forgets the address, which mounts a new Stage and so requests the picture again.
    if (pic && pic === brokenPic) return <ErrorState noRequest onRetry={() => setBrokenPic(undefined)} />
    // Opened once more, the screen gets another poster, which has yet to load.
    return (
      <Stage key={opening.count} {...params} card={card} awaitsLink={awaitsLink} onBroken={() => setBrokenPic(pic)} />
    )
  }

  return <View style={styles.page}>{renderContent()}</View>
}

/** A link may name a poster of the gallery, but it cannot pass views. */
function readParams({ componentView, offScreenShotView, cardView, ...params }: Params): Params {
  // The spread still holds the flags as they came in, so it must stand first for the converted
  // ones to win. Views and functions that fail their check become undefined, as if the caller had
  // passed none.
  return {
    ...params,
    componentView: isValidElement(componentView) ? componentView : undefined,
    offScreenShotView: isValidElement(offScreenShotView) ? offScreenShotView : functionParam(offScreenShotView),
    cardView: functionParam(cardView),
    nameCardDisabled: flagParam(params.nameCardDisabled),
    reportDisable: flagParam(params.reportDisable),
    autoHeight: flagParam(params.autoHeight),
  }
}

type StageProps = Params & { card?: AdviserCard; awaitsLink: boolean; onBroken(): void }

/**
 * Draws the content and the controls around it. Its loading, card and fade states belong to one
 * opening, which is why the parent gives it a new key each time.
 */
function Stage({ posterItem, componentView, offScreenShotView, cardView, card, onBroken, ...props }: StageProps) {
  // A function receives a callback and says itself when it is ready. A plain element cannot, so
  // nobody waits for it.
  const reportsLoading = typeof offScreenShotView === 'function'
  const fullSize = useRef<ViewInstance>(null)
  // Three cases: a view that reports starts as not loaded, a plain view counts as loaded at once,
  // and a gallery poster waits for `onLoad` of its full-size picture.
  const [isLoaded, setLoaded] = useState(!reportsLoading && Boolean(offScreenShotView ?? componentView))
  const [showsCard, setShowsCard] = useState(true)
  // Created in a state initialiser so that later renders keep the same animated value.
  const [opacity] = useState(() => new Animated.Value(1))

  useEffect(() => {
    // Only views that report are given a time limit. A gallery poster has `onError` instead.
    if (!reportsLoading) return
    const timer = setTimeout(() => setLoaded(true), LOAD_TIMEOUT_MS)
    return () => clearTimeout(timer)
  }, [reportsLoading])

  function toggleCard() {
    const fade = { toValue: Number(!showsCard), duration: 200, easing: Easings.easeOutCubic, useNativeDriver }
    // `showsCard` changes only after the fade, so the card stays in the full-size copy until it
    // has faded from the preview. A second press during the fade starts it anew towards the same
    // value. The interrupted one ends with `finished` false and changes nothing, so the card still
    // toggles once.
    Animated.timing(opacity, fade).start(({ finished }) => finished && setShowsCard(!showsCard))
  }

  function report() {
    if (props.reportDisable) return
    // A view from another screen may come without a poster, and then `posterId` is undefined.
    const params = { lcsId: getUid(), posterId: posterItem?.posterId }
    execApi(mainApi.ifa.poster_loc_save, { params, showLoading: false })
  }

  const onLoaded = () => setLoaded(true)
  // Both copies use the same source at different widths, 750 for the shared picture and 560 for
  // the preview. `as const` keeps 'fill' a literal type.
  const picture = (width: number) => ({ source: resizeImgUrl(posterItem?.pic, width), contentFit: 'fill' }) as const
  // Below a gallery poster the strip stays mounted at opacity 0, so hiding the card does not shift
  // the picture.
  const strip = card && (
    <Animated.View style={[Boolean(componentView) && styles.edged, { opacity }]}>
      <CardStrip card={card} />
    </Animated.View>
  )

  return (
    <View style={styles.stage}>
      <OffScreen ref={fullSize}>
        {(reportsLoading ? offScreenShotView(onLoaded) : offScreenShotView) ?? componentView ?? (
          <Image {...picture(750)} style={styles.fullPicture} onLoad={onLoaded} onError={onBroken} />
        )}
        {card && showsCard && (cardView ? cardView(true) : <CardStrip card={card} isCaptured />)}
      </OffScreen>

      <ScrollView contentContainerStyle={styles.scrollContent}>
        {componentView ? (
          <View style={styles.area}>
            {props.autoHeight ? componentView : <Excerpt strip={showsCard && strip}>{componentView}</Excerpt>}
            {showsCard && cardView?.(false)}
          </View>
        ) : (
          <View>
            <Image {...picture(560)} alt="海报" priority="low" style={styles.picture} />
            {strip}
          </View>
        )}
      </ScrollView>

      {card && <CardButtons card={card} isShown={showsCard} onToggle={toggleCard} />}
      <ImageSharePanel
        disabled={!isLoaded || props.awaitsLink}
        getViewShotRef={() => fullSize}
        onChannelPress={report}
      />
      {reportsLoading && !isLoaded && <Loading />}
    </View>
  )
}

/** The beginning of a long view, which fades out towards the card. */
function Excerpt({ strip, children }: { strip: ReactNode; children: ReactNode }) {
  // The view is cut off at its fixed height, and the foot lies over its lower end. When the card
  // is hidden, `strip` is false and the fading hint alone stays at the bottom.
  return (
    <View>
      <View style={styles.excerpt}>{children}</View>
      <View style={styles.foot}>
        <LinearGradient colors={['rgba(49, 47, 62, 0)', DARK]} locations={[0, 0.5]} style={styles.mask}>
          <Text style={styles.hint}>(分享后展示完整内容）……</Text>
        </LinearGradient>
        {strip}
      </View>
    </View>
  )
}

/**
 * The gradient in Excerpt starts from the same three numbers with zero opacity. Change both
 * together, or the fade shows a tint against the page.
 */
const DARK = 'rgb(49, 47, 62)'

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: DARK },
  stage: { flex: 1, paddingBottom: PANEL_HEIGHT },
  scrollContent: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  area: { width: '560px', alignItems: 'center' },
  picture: { width: '560px', height: '655px', backgroundColor: Color._000_25 },
  fullPicture: { width: '100%', aspectRatio: 560 / 655 },
  excerpt: { width: '560px', height: '803px', alignItems: 'center', overflow: 'hidden' },
  foot: { position: 'absolute', right: '-4px', bottom: 0, left: '-4px' },
  mask: { height: '100px', alignItems: 'center', justifyContent: 'flex-end', paddingBottom: '14px' },
  hint: { fontSize: '22px', color: Color.lightTextColor },
  edged: { borderTopWidth: '8px', borderColor: '#947C6C' },
})
