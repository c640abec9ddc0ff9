import { memo } from 'react'
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native'
import type { Id } from '@/api/answers/common'
import { Color } from '@/components/Color'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { dayTimeFormat } from '@/components/format/timeFormats'
import { LineShu } from '@/components/Line'
import { Avatar, MASTER } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { StoredQuestion } from '@/slices/question'
import { useStore } from '@/store/hooks'
import { entry } from '@/store/slice'
import { ListenButton } from './ListenButton'

interface Props {
  /** The record as it stands in `quotaDetail`, where a purchase changes it. */
  qaData: StoredQuestion
  /** Shows the adviser's picture and name, in place of the answer's date. */
  hasMastIcon?: boolean
  itemStyle?: StyleProp<ViewStyle>
}

/** An answered question in a public list. */
export const QaItem = memo(function QaItem({ qaData, hasMastIcon = false, itemStyle }: Props) {
  const { quotaId, title, name, officePic, answerTime, eavesdropNum = 0 } = qaData
  const firstText = hasMastIcon ? name : dayTimeFormat(answerTime)
  const open = () => NavigationService.navigate('QaDetail', { quotaId })

  return (
    <Pressable accessible={false} tabIndex={-1} style={[styles.card, itemStyle]} onPress={open}>
      <Touchable activeOpacity={1} onPress={open}>
        <Text style={styles.title}>{withoutLineBreaks(title)}</Text>
      </Touchable>
      <View style={styles.answer}>
        {hasMastIcon && (
          // Takes the press, so that it does not open the question.
          <Pressable accessible={false} tabIndex={-1}>
            <Avatar imgUri={officePic} avatarSize="120px" tagSize="28px" type={MASTER} />
          </Pressable>
        )}
        <View style={styles.column}>
          <ListenButton question={qaData} />
          <View style={styles.line}>
            {Boolean(firstText) && (
              <Text numberOfLines={1} style={[styles.note, styles.shrinking]}>
                <Text style={hasMastIcon && styles.name}>{firstText}</Text>
                {hasMastIcon && ' 回答了该问题'}
              </Text>
            )}
            {Boolean(firstText) && eavesdropNum > 0 && <LineShu length="20px" style={styles.separator} />}
            {eavesdropNum > 0 && <Text style={styles.note}>{eavesdropNum}人偷听</Text>}
          </View>
        </View>
      </View>
    </Pressable>
  )
})

/** The same for a list of ids. An id without a record shows nothing. */
export function StoredQaItem({ quotaId, ...props }: Omit<Props, 'qaData'> & { quotaId: Id }) {
  const question = useStore((state) => entry(state.quotaDetail, quotaId))
  return question ? <QaItem qaData={question} {...props} /> : null
}

const styles = StyleSheet.create({
  card: { gap: '28px', paddingHorizontal: '30px', paddingVertical: '36px', backgroundColor: Color.card },
  title: { fontSize: '32px', lineHeight: '48px', textAlign: 'justify', color: Color.defaultTextColor },
  answer: { flexDirection: 'row', alignItems: 'center', gap: '24px' },
  column: { flex: 1, gap: '14px' },
  line: { flexDirection: 'row', alignItems: 'center', gap: '16px' },
  note: { flexShrink: 0, fontSize: '24px', lineHeight: '34px', color: Color.lightTextColor },
  shrinking: { flexShrink: 1 },
  name: { color: Color.gold },
  separator: { backgroundColor: Color.disabled },
})
