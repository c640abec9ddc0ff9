/*
 * Shows a formatted time and, where the caller allows it, a delete link that asks before it acts.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { commentTimeFormat } from '@/components/format/timeFormats'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { confirm } from '@/overlays/confirm'

interface Props {
  createTime: number
  /**
   * Counts as false when left out, so the link appears only where a caller asks for it.
   */
  canDelete?: boolean
  /** Runs once the user has confirmed. */
  onDelete(): Promise<unknown>
}

/** The line under a post or a comment of the community. */
export function TimeAndDelete({ createTime, canDelete = false, onDelete }: Props) {
  async function askToDelete() {
    // Without a confirmation nothing happens and onDelete is not called. Its promise is awaited,
    // so askToDelete settles only when the deletion has, and fails if the deletion fails.
    if (await confirm({ title: '确认删除吗?', confirmText: '确认删除', confirmColor: Color.red })) await onDelete()
  }

  return (
    <View style={styles.line}>
      <Text style={styles.time}>{commentTimeFormat(createTime)}</Text>
      {canDelete && (
        <Touchable hitSlop={slop(30)} onPress={askToDelete}>
          <Text style={styles.delete}>删除</Text>
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: '24px' },
  time: { fontSize: '20px', color: Color.disabled },
  delete: { fontSize: '20px', color: Color.gold },
})
