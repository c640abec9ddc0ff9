import { View } from 'react-native'
import { Click, stats, type EventId } from '@/api/analytics'
import type { QuestionOrderDetail } from '@/api/answers/order'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { EQuotaState, hasQuestionFailed, isQuestionOpen } from '@/features/questions/states'
import { NavigationService } from '@/navigation/NavigationService'
import { PillButton } from './PillButton'
import { Prompt } from './Prompt'

export const SCENE_MASTER = 'sceneMaster'
export const SCENE_USER = 'sceneUser'

interface Props {
  quotaData: Pick<QuestionOrderDetail, 'quotaId' | 'title' | 'quotaState' | 'prompt'>
  /** Who looks at the order: the adviser, or the asker. */
  scene: typeof SCENE_MASTER | typeof SCENE_USER
  /** Without it, no press is recorded. */
  EEventKey?: EventId
}

/** The question in an `OrderHeader`, with its state or the way to its answer. */
export function OrderHeaderQa({ quotaData: { quotaId, title, quotaState, prompt }, scene, EEventKey }: Props) {
  function record(label: string) {
    if (EEventKey) stats(EEventKey, { [Click]: label })
  }

  function openAnswer() {
    if (!quotaId) return
    record('去听解答')
    NavigationService.navigate('QaDetail', { quotaId })
  }

  return (
    <>
      <Text selectable suppressHighlighting style={styles.title} onPress={() => record('点击问题标题')}>
        {title}
      </Text>
      {(isQuestionOpen(quotaState) || hasQuestionFailed(quotaState)) && <Prompt text={prompt} />}
      {quotaState === EQuotaState.answered && (
        <View style={styles.action}>
          <PillButton text={scene === SCENE_MASTER ? '我的解答' : '去听解答'} onPress={openAnswer} />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  title: { fontSize: '30px', lineHeight: '46px', color: Color.defaultTextColor },
  action: { alignItems: 'flex-end' },
})
