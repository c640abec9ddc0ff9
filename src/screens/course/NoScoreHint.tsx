import Icon from '@/components/icons/Icon'
import { slop } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { Dialog } from '@/overlays/Dialog'

const explain = () => Dialog.show({ title: '当前评分数较少，暂无评分', buttons: [{ text: '确定' }] })

/** The question mark beside a course that has no score yet. It takes presses `reach` design pixels around it. */
export function NoScoreHint({ reach }: { reach: number }) {
  return (
    <Touchable aria-label="为什么没有评分" hitSlop={slop(reach)} onPress={explain}>
      <Icon name="quesCircle" size={{ width: '20px', height: '20px' }} />
    </Touchable>
  )
}
