// How a training camp's students find their class teacher on WeChat.
import { View } from 'react-native'
import type { CourseClass } from '@/api/answers/course'
import { CopyGoWx } from '@/api/weChatJump'
import { Color } from '@/components/Color'
import { copyText } from '@/components/copyText'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { settings } from '@/settings'

const TITLE = '入群一起学习'

const teacherIdOf = (period?: CourseClass) => period?.wxKefu || settings.classTeacherWeChatId

export function showClassTeacherDialog(period?: CourseClass) {
  const teacherId = teacherIdOf(period)
  CopyGoWx(TITLE, `请在微信内搜索微信号：${teacherId} 添加班主任微信，记得备注讲堂名称哦。`, teacherId)
}

export function ClassTeacherBlock({ period }: { period: CourseClass }) {
  const teacherId = teacherIdOf(period)

  function copy() {
    copyText(teacherId, '复制成功')
  }

  return (
    <View style={styles.block}>
      <View style={styles.titleRow}>
        <Text style={styles.title}>{TITLE}</Text>
        <Touchable hitSlop={slop(30)} onPress={copy}>
          <Text style={styles.link}>复制微信号</Text>
        </Touchable>
      </View>
      <Text style={styles.text}>请在微信内搜索微信号：{teacherId}，添加班主任微信，记得备注讲堂名称哦。</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: '12px', padding: '30px', backgroundColor: Color.card },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: '30px', fontWeight: 'bold', color: Color.defaultTextColor },
  link: { fontSize: '26px', color: Color.themeColor },
  text: { fontSize: '26px', lineHeight: '40px', color: Color.descTextColor },
})
