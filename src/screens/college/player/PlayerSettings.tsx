/*
 * Lets the user pick the playback speed and, where it is supported, the picture quality. The panel
 * has two levels held in `openKind`: a list of the current choices, and the options of one of
 * them. Picking an option reports it through `onChoose`, returns to the list and starts a short
 * countdown to `onClose`. The chosen values belong to the caller and come back as `choices`.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { STATUSBAR_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { os } from '@/platform/device'
import { isAppVersionAtLeast } from '@/platform/deviceTraits'
import { checkSetPlayQuality } from '@/platform/player/videoViews'

const CLOSE_DELAY = 1000

/**
 * The keys make up `SettingKind`, and the values go to `onChoose` unchanged, so they have to be
 * what the player expects. Within a kind they must be unique, as they also serve as React keys.
 */
const settings = {
  speed: {
    title: '播放速度',
    options: [
      { title: '1.0倍速', value: 1 },
      { title: '1.25倍速', value: 1.25 },
      { title: '1.5倍速', value: 1.5 },
      { title: '2.0倍速', value: 2 },
    ],
  },
  quality: {
    title: '清晰度',
    options: [
      { title: '流畅', value: 0 },
      { title: '标清', value: 1 },
      { title: '高清', value: 2 },
      { title: '超清', value: 3 },
    ],
  },
}

export type SettingKind = keyof typeof settings
type Choices = Readonly<Record<SettingKind, number>>

/**
 * Both numbers must occur among the options above, as the list finds its label by value: here 1
 * gives 1.0倍速 for the speed and 标清 for the quality.
 */
export const DEFAULT_CHOICES: Choices = { speed: 1, quality: 1 }

/**
 * iOS asks the player itself, while other systems go by the app's version.
 */
const canSetQuality = () => (os === 'ios' ? checkSetPlayQuality() : isAppVersionAtLeast('2.1.0'))

interface Props {
  choices: Choices
  isFullScreen: boolean
  onChoose(kind: SettingKind, value: number): void
  onClose(): void
}

/** The panel at the player's right edge. Its first page shows the choices, each of which leads to its options. */
export function PlayerSettings({ choices, isFullScreen, onChoose, onClose }: Props) {
  // The initializer runs once per mount, so support is not checked again on later renders.
  const [kinds] = useState<SettingKind[]>(() => (canSetQuality() ? ['speed', 'quality'] : ['speed']))
  const [openKind, setOpenKind] = useState<SettingKind>()
  const [hasChosen, setHasChosen] = useState(false)

  // The player passes a new `onClose` on each render and renders again as the position moves. As a
  // dependency it would keep restarting the countdown; the effect event calls the latest one
  // without that.
  const close = useEffectEvent(onClose)
  useEffect(() => {
    // Until something is chosen, the panel stays open. Opening the options again within the second
    // cancels the countdown, and the next choice starts a full one.
    if (!hasChosen || openKind) return
    const timer = setTimeout(() => close(), CLOSE_DELAY)
    return () => clearTimeout(timer)
  }, [hasChosen, openKind])

  // Picking the option that is already chosen counts too: `openKind` is cleared either way, which
  // runs the effect and closes the panel.
  function choose(kind: SettingKind, value: number) {
    setOpenKind(undefined)
    setHasChosen(true)
    onChoose(kind, value)
  }

  function renderChoice(kind: SettingKind) {
    const chosen = settings[kind].options.find(({ value }) => value === choices[kind])
    return (
      <Touchable key={kind} style={styles.choice} onPress={() => setOpenKind(kind)}>
        <Text style={styles.text}>{chosen?.title}</Text>
        <Icon name="course_btnArrow" size="tiny" />
      </Touchable>
    )
  }

  function renderOptions(kind: SettingKind) {
    const { title, options } = settings[kind]
    return (
      <>
        <Text style={styles.title}>{title}</Text>
        <View role="radiogroup" aria-label={title} style={!isFullScreen && styles.twoColumns}>
          {options.map((option, index) => {
            // Outside full screen, even indexes go left and odd ones right, so four options make
            // two rows: 0 and 1, then 2 and 3. In full screen they form a single column.
            const isChosen = option.value === choices[kind]
            const column = index % 2 === 0 ? styles.leftColumn : styles.rightColumn
            return (
              <Touchable
                key={option.value}
                role="radio"
                aria-checked={isChosen}
                style={[styles.option, !isFullScreen && column]}
                onPress={() => choose(kind, option.value)}
              >
                <Text style={[styles.text, isChosen && styles.chosenText]}>{option.title}</Text>
              </Touchable>
            )
          })}
        </View>
      </>
    )
  }

  return (
    <View style={[styles.panel, !isFullScreen && styles.underStatusBar]}>
      {openKind ? renderOptions(openKind) : kinds.map(renderChoice)}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: '310px',
    justifyContent: 'center',
    paddingHorizontal: '30px',
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  underStatusBar: { paddingTop: STATUSBAR_HEIGHT },
  choice: { height: '88px', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { marginBottom: '12px', fontSize: '24px', color: Color.lightTextColor },
  twoColumns: { flexDirection: 'row', flexWrap: 'wrap' },
  option: { height: '80px', justifyContent: 'center' },
  leftColumn: { width: '50%' },
  rightColumn: { width: '50%', alignItems: 'flex-end' },
  text: { fontSize: '26px', color: Color._fff },
  chosenText: { color: Color.brand },
})
