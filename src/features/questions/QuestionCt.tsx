import { Image } from 'expo-image'
import { View } from 'react-native'
import type { QuestionOrder } from '@/api/answers/order'
import answeredTag from '@/assets/qa/questionAnsweredTag.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { EQuotaState } from './states'

/** The question on an order's card, stamped once it is answered. */
export function QuestionCt({ questionData }: { questionData: Partial<Pick<QuestionOrder, 'title' | 'quotaState'>> }) {
  return (
    <View style={styles.block}>
      <Text style={styles.title}>{questionData.title}</Text>
      {questionData.quotaState === EQuotaState.answered && (
        <Image source={answeredTag} alt="已解答" style={styles.tag} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {
    minHeight: '120px',
    justifyContent: 'center',
    paddingVertical: '28px',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  title: { fontSize: '28px', lineHeight: '42px', color: Color.defaultTextColor },
  tag: { position: 'absolute', top: '-92px', right: 0, width: '118px', height: '118px' },
})
