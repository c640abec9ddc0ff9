/*
 * Lets the promoter pick one of the experts in `EExperts`, and introduces the picked one below the
 * cards. The choice lives in this component and is handed to each card, which is how the first
 * pick makes them all shrink together. Until the continue button is pressed nothing reaches the
 * store; then the step key and the chosen role are both written there.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import check from '@/assets/rmSign/check.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { EStepKey, type ExpertRole } from '@/slices/rmSign'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'
import { ExpertChoiceCard } from './ExpertChoiceCard'
import { EExperts } from './experts'
import { BottomBar, CardTitle, StepCard } from './StepLayout'

/** What most of the promoter's clients need decides the kind of expert whom the server will match. */
export function ExpertChoiceStep() {
  const dispatch = useDispatch()
  // Starts as `undefined`, which the cards read as the large layout. No control sets it back, so
  // after the first pick the user can change the choice but not clear it.
  const [choice, setChoice] = useState<ExpertRole>()
  // Looked up from the key on each render instead of being stored, so the introduction and the
  // button cannot disagree with `choice`.
  const chosen = EExperts.find(({ itemKey }) => itemKey === choice)

  // Runs with a choice made, because the button stays disabled without one. `AgreementSignStep`
  // subscribes to `arRole` in the store and passes it to `submitContract`, so leaving out the
  // second dispatch would submit a contract without the role picked here.
  function proceed() {
    dispatch(Actions.rmSign.setRmSignStepKey({ stepKey: EStepKey.signed }))
    dispatch(Actions.rmSign.setRmSignInfo({ arRole: choice }))
  }

  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <View role="radiogroup" style={styles.cards}>
          {EExperts.map((expert, index) => (
            <ExpertChoiceCard
              key={expert.itemKey}
              expert={expert}
              index={index}
              choice={choice}
              onItemClick={setChoice}
            />
          ))}
        </View>
        {chosen && <Introduction {...chosen} />}
      </ScrollView>
      <BottomBar>
        <BlockButton text="继续" disabled={!chosen} onPress={proceed} />
      </BottomBar>
    </>
  )
}

/**
 * Takes the fields of a whole entry of `EExperts`. Each point's text doubles as its React key, so
 * the texts within one `introList` must differ. The picture is positioned absolutely and takes no
 * room in the column; `introImgStyle` comes last and can adjust it for each expert.
 */
function Introduction({ title, introList, extra, introImg, introImgStyle }: (typeof EExperts)[number]) {
  return (
    <>
      <View style={styles.heading}>
        <CardTitle>将与「{title}专家」协作</CardTitle>
      </View>
      <StepCard style={styles.introduction}>
        <Image source={introImg} alt="" style={[styles.picture, introImgStyle]} />
        <CardTitle>专家介绍</CardTitle>
        <View style={styles.points}>
          {introList.map((point) => (
            <View key={point} style={styles.point}>
              <Image source={check} alt="" style={styles.check} />
              <Text style={styles.text}>{point}</Text>
            </View>
          ))}
        </View>
        <Text style={styles.text}>{extra}</Text>
      </StepCard>
    </>
  )
}

const styles = StyleSheet.create({
  page: { paddingVertical: '46px' },
  cards: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: '30px' },
  heading: { marginTop: '48px', marginBottom: '24px', marginHorizontal: '30px' },
  introduction: { gap: '30px', paddingVertical: '30px' },
  picture: { position: 'absolute', top: '60px', right: '58px' },
  points: { gap: '12px' },
  point: { flexDirection: 'row', alignItems: 'center', gap: '14px' },
  check: { width: '16px', height: '14px' },
  text: { fontSize: '24px', lineHeight: '36px', color: Color._000_45 },
})
