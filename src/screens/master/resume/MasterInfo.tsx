/*
 * Shows one expert's résumé by the uid in the route: photo, name, introduction, then a section for
 * each kind of entry that has content. The load hook requests the record into the store, the
 * screen reads it back from there, and until it has a name the hook's placeholder takes the whole
 * screen. Pulling down fetches the same record again. The signed-in user who came to edit gets a
 * disc that leads to the editor, and others get the certification banner in that place.
 */
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import masterImage from '@/assets/masterImage.png'
import certifiedBanner from '@/assets/renzhen.png'
import resumeIcon from '@/assets/resumeIcon.png'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { shareButton } from '@/components/headers/headerItems'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { RefreshControl } from '@/components/lists/RefreshControl'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { periodAndJob, schoolAndDegree } from '@/screens/master/resumeTexts'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { entry } from '@/store/slice'
import { shareResume } from './shareResume'

/** An expert's résumé. Only links lead here. */
export default function MasterInfoScreen({ route }: ScreenProps<'MasterInfo'>) {
  // A link without a usable uid gives the empty text here, so the store lookup always has a
  // string; the load below turns it back into undefined, meaning no record to load.
  const uid = textParam(route.params.uid) ?? ''
  const card = useStore((state) => entry(state.masterCard, uid))
  // One flag for the whole slice, not one per résumé.
  const refreshing = useStore((state) => state.masterCard.refreshing)
  // The editor saves to the signed-in user's own résumé, whoever's text it was given.
  const isEdit = useStore(({ user }) => Boolean(route.params.isEdit) && user.uid === uid)
  const dispatch = useDispatch()
  const { placeholder } = useRecordLoad({
    id: uid || undefined,
    // The hook passes in onRefused and the action hands it on, which is how a refusal gets back to
    // the placeholder. The pull-down below sends no such callback and marks itself as a refresh
    // instead.
    request: (onRefused) => Actions.masterCard.fetchMasterCard({ uid, showLoading: true, onRefused }),
  })

  const refresh = () => void dispatch(Actions.masterCard.fetchMasterCard({ uid, refresh: true }))

  // This has to stay above the early return, because hooks must run in the same order on every
  // render. Until the card has a name there is nothing to share, so the right side is empty;
  // afterwards the button shares the card of the latest render.
  useHeader({
    background: Color.card,
    right: card?.name ? shareButton(() => shareResume(uid, card)) : null,
  })

  // The name decides whether the card counts as loaded, so an entry that holds other members but
  // no name still shows the placeholder.
  if (!card?.name) return placeholder

  const { intro, resumeCheckStatus } = card
  // Either list may be missing from the card; rowsOf gives one that can be measured and mapped,
  // and an empty one drops its section, title included.
  const workExp = rowsOf(card.workExp)
  const eduExp = rowsOf(card.eduExp)

  // Texts are turned into a boolean or tested with a ternary before they decide on an element:
  // with `'' && …` the empty text itself would be left as a child outside a Text, which React
  // Native does not accept. The entries are keyed by their position, as they have no ids. An
  // introduction still in RESUME_UNCHECK is shown, but pale.
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
    >
      <Image source={resizeImgUrl(card.officePic, 750) || masterImage} style={styles.photo} />
      <View style={styles.titleRow}>
        <Text numberOfLines={1} style={styles.name}>
          {card.name}
        </Text>
        {Boolean(card.briefIntro) && (
          <Text numberOfLines={1} style={styles.briefIntro}>
            {card.briefIntro}
          </Text>
        )}
      </View>
      {intro ? (
        <Text style={[styles.intro, resumeCheckStatus === 'RESUME_UNCHECK' && styles.pale]}>{intro}</Text>
      ) : (
        <View style={styles.noIntro}>
          <Text style={[styles.text, styles.pale]}>金牌理财师暂无个人介绍</Text>
        </View>
      )}
      {isEdit ? (
        <EditDisc
          isApproved={resumeCheckStatus === 'RESUME_PASS'}
          onPress={() => NavigationService.navigate('MasterInfoEdit', { uid, intro })}
        />
      ) : (
        <Image source={certifiedBanner} accessibilityLabel="Varnolo认证金牌理财师" style={styles.certified} />
      )}

      {card.bestField ? (
        <Section title="擅长领域">
          <Entry text={card.bestField} />
        </Section>
      ) : null}
      {card.pec ? (
        <Section title="专业证书">
          <Entry text={card.pec} />
        </Section>
      ) : null}
      {workExp.length > 0 && (
        <Section title="工作履历">
          {workExp.map((work, index) => (
            <Entry key={index} heading={work.name} text={periodAndJob(work)} />
          ))}
        </Section>
      )}
      {eduExp.length > 0 && (
        <Section title="教育经历">
          {eduExp.map((education, index) => (
            <Entry key={index} text={schoolAndDegree(education)} />
          ))}
        </Section>
      )}
    </ScrollView>
  )
}

/**
 * Only an approved résumé can be pressed. Any other status, a missing one included, gives a plain
 * disc that says 审核中 and has no handler, so a text cannot be edited again before it has been
 * passed.
 */
function EditDisc({ isApproved, onPress }: { isApproved: boolean; onPress(): void }) {
  return (
    <View style={styles.editArea}>
      {isApproved ? (
        <Touchable style={[styles.disc, styles.editDisc]} onPress={onPress}>
          <Icon name="master_edit1" size={styles.discIcon} fill={Color._fff} />
          <Text style={[styles.discText, styles.editText]}>编辑</Text>
        </Touchable>
      ) : (
        <View style={styles.disc}>
          <Icon name="master_booksearch" size={styles.discIcon} />
          <Text style={styles.discText}>审核中</Text>
        </View>
      )}
    </View>
  )
}

/**
 * The ornament is positioned absolutely, so it takes no room in the column and adds no gap. It
 * comes before the title and the entries so that they are drawn over it.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Image source={resumeIcon} style={styles.ornament} />
      <Text role="heading" style={styles.sectionTitle}>
        {title}
      </Text>
      {children}
    </View>
  )
}

/**
 * Work entries have a heading, the employer's name, above the period and job; the others are a
 * single text. Only undefined leaves the heading out, so an empty name would still take up its
 * line.
 */
function Entry({ heading, text }: { heading?: string; text: string }) {
  return (
    <View style={styles.entry}>
      <View style={styles.dot} />
      <View style={styles.entryTexts}>
        {heading !== undefined && <Text style={styles.heading}>{heading}</Text>}
        <Text style={styles.text}>{text}</Text>
      </View>
    </View>
  )
}

/**
 * Some sizes depend on each other. The dot sits in the middle of the first line because 17 + 10 /
 * 2 = 22, half the line height of 44 that both entry texts use; changing one means changing the
 * other. The disc is round because its radius, 77, is half its side of 154. The bottom padding
 * goes through px() because it is added to a number, which a text such as '30px' could not be.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Color.card },
  content: { paddingBottom: BOTTOM_INSET + px(30) },
  photo: { height: '480px', backgroundColor: '#E5E5E5' },
  titleRow: {
    height: '142px',
    justifyContent: 'center',
    gap: '6px',
    marginHorizontal: '30px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  name: { fontSize: '36px', fontWeight: 'bold', color: Color.defaultTextColor },
  briefIntro: { fontSize: '24px', color: Color.lightTextColor },
  intro: {
    marginTop: '30px',
    marginHorizontal: '30px',
    fontSize: '28px',
    lineHeight: '48px',
    textAlign: 'justify',
    color: Color.defaultTextColor,
  },
  noIntro: { height: '200px', alignItems: 'center', justifyContent: 'center' },
  pale: { color: Color.disabled },
  certified: { height: '160px', marginTop: '30px' },

  editArea: { height: '300px', alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: '154px',
    height: '154px',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '4px',
    borderRadius: '77px',
    backgroundColor: Color._f8f8f8,
  },
  editDisc: { backgroundColor: Color.themeColor },
  discIcon: { width: '50px', height: '50px' },
  discText: { fontSize: '24px', color: Color.lightTextColor },
  editText: { color: Color._fff },

  section: { gap: '24px', paddingHorizontal: '30px', paddingVertical: '36px' },
  ornament: { position: 'absolute', top: '16px', right: '30px', width: '119px', height: '94px' },
  sectionTitle: { fontSize: '32px', fontWeight: 'bold', color: Color.defaultTextColor },
  entry: { flexDirection: 'row', gap: '20px' },
  dot: { width: '10px', height: '10px', marginTop: '17px', borderRadius: '5px', backgroundColor: '#B7975D' },
  entryTexts: { flex: 1 },
  heading: { fontSize: '32px', lineHeight: '44px', color: Color.defaultTextColor },
  text: { fontSize: '28px', lineHeight: '44px', color: Color.descTextColor },
})
