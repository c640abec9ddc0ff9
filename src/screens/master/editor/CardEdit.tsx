/*
 * Shows the signed-in user's card as two blocks of rows, basic data first and the résumé below,
 * both drawn from the profile in the store. The outer component checks the role, requests the full
 * record and decides between the blocks, a call to get certified and the loading placeholder. The
 * inner one measures where the second block begins and can scroll there on opening.
 */
import { useEffect, useRef, useState } from 'react'
import { View, type ScrollViewInstance } from 'react-native'
import type { AdviserProfile } from '@/api/answers/adviser'
import { QuickBar } from '@/components/lists/QuickBar'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { useRecordLoad } from '@/components/states/useRecordLoad'
import { px, StyleSheet } from '@/components/StyleSheet'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { useVisit } from '@/navigation/useVisit'
import { useRoleGate } from '@/screens/master/useRoleGate'
import { Actions } from '@/store/actions'
import { useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { basicRows, cardGroups } from './cardRows'
import { ResumePreview } from './ResumePreview'

/** How far into the second block the page scrolls. */
const CARD_BLOCK_OFFSET = px(310)

/** The editor of the user's own business card. Every change is saved at once, and shown from the store. */
export default function CardEdit({ route }: ScreenProps<'CardEdit'>) {
  const visit = useVisit(route.params)
  const { uid, isMaster, isLCS } = useStore((state) => state.user)
  const adviser = useStore((state) => entry(state.masterObj, uid))
  const isCanEdit = useRoleGate()
  const initialPage = numberParam(route.params.initialPage) || (isMaster ? 1 : 0)

  // This hook runs before the role check returns, as hooks must run on each render. Users without
  // the role therefore pass an undefined id in place of their own.
  const { placeholder } = useRecordLoad({
    id: isCanEdit ? uid : undefined,
    isPersonal: true,
    request: (onRefused) => Actions.masterObj.fetchMasterDetail({ uid, detailFrom: 'FROM_DETAIL', onRefused }),
  })

  if (!isCanEdit) return null
  // A record marked isDetail that still has no profile leads to the certification prompt. Without
  // that mark the placeholder of the load is shown instead.
  if (!adviser?.profile) return adviser?.isDetail ? <CertifyFirst /> : placeholder
  // A changed visit remounts Blocks through its key, so the measured position starts again at 0
  // and the scroll to the second block happens anew.
  return <Blocks key={visit} profile={adviser.profile} startsAtCardBlock={Boolean(isLCS) && initialPage !== 0} />
}

const CertifyFirst = () => (
  <GoneState
    text="认证成为理财师后，即可编辑名片"
    buttonText="去认证"
    onPress={() => NavigationService.replace('Authentication')}
  />
)

interface BlocksProps {
  profile: AdviserProfile
  startsAtCardBlock: boolean
}

function Blocks({ profile, startsAtCardBlock }: BlocksProps) {
  const uid = useStore(({ user }) => user.uid)
  const gender = useStore(({ user }) => user.gender)
  const scroller = useRef<ScrollViewInstance>(null)
  // The second block's distance from the top of the content; 0 stands for "not measured yet".
  const [cardBlockTop, setCardBlockTop] = useState(0)

  // The first run comes before a layout has been stored, sees 0 and does nothing; onLayout then
  // sets the position and triggers the scroll. With a top of 500 the page moves to 500 plus
  // CARD_BLOCK_OFFSET. If the first block later changes its height, the position changes and the
  // page scrolls again.
  useEffect(() => {
    if (startsAtCardBlock && cardBlockTop > 0) scroller.current?.scrollTo({ y: cardBlockTop + CARD_BLOCK_OFFSET })
  }, [startsAtCardBlock, cardBlockTop])

  return (
    <ScrollView ref={scroller} contentContainerStyle={styles.content}>
      <View style={styles.basicBlock}>
        <QuickBar config={basicRows({ uid, profile, gender })} />
      </View>
      <View onLayout={({ nativeEvent }) => setCardBlockTop(nativeEvent.layout.y)}>
        <ResumePreview funcList={cardGroups(uid, profile)} profile={profile} />
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: BOTTOM_INSET + px(30) },
  basicBlock: { marginBottom: '20px' },
})
