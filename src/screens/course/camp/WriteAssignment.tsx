/*
 * Lets the user write homework for a lesson, attach pictures and submit both. They live in local
 * state until submit hands them to postHomework; a false result leaves them untouched for another
 * try. After a success the caller's fetchData runs, then ClockIn takes this screen's place if it
 * still has focus, or else the screen closes itself. Leaving with typed text asks first, except on
 * these two ways out.
 */
import { useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { isSameDay, lastViewTimeFormat } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { KeyboardFloatView } from '@/components/inputs/KeyboardFloatView'
import { ScrollView } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { useLeaveGuard, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam, numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { confirm } from '@/overlays/confirm'
import { Toast } from '@/overlays/Toast'
import type { LocalFile } from '@/platform/files'
import { chooseHomeworkPictures, isAcceptedText, MAX_HOMEWORK_LENGTH, MAX_PICTURES, postHomework } from './homework'

export default function WriteAssignment({ route: { key, params } }: ScreenProps<'WriteAssignment'>) {
  // An id that is missing or unusable becomes 0. That makes hasIds false, which takes the submit
  // button out of the header and shows GoneState instead of the form.
  const courseId = numberParam(params.courseId) ?? 0
  const lessonId = numberParam(params.lessonId) ?? 0
  // In seconds: 1600000000 is shown as 2020-09-13. Without it, the toast about a later check-in is
  // skipped.
  const punchDate = numberParam(params.punchDate)
  const workContent = textParam(params.workContent)
  // Runs after a successful post and before any navigation; ClockIn receives the same function.
  const fetchData = functionParam(params.fetchData)
  const navigation = useNavigation()
  // Changes only to accepted text. When isAcceptedText refuses a new value, the whole change is
  // dropped and the controlled field keeps its previous text.
  const [text, setText] = useState('')
  const [pictures, setPictures] = useState<readonly LocalFile[]>([])
  const [hasFocus, setHasFocus] = useState(false)
  const hasIds = courseId > 0 && lessonId > 0

  async function submit() {
    // On false the user has already been told the reason, so nothing more is shown here.
    if (!(await postHomework(lessonId, text, pictures))) return
    fetchData?.({ lessonId, courseId })
    // The homework counts at once, but its check-in belongs to another day, so the toast names
    // that day and stays longer.
    if (punchDate && !isSameDay(punchDate)) {
      const message = `提交作业成功，${lastViewTimeFormat(punchDate)}才能打卡。`
      Toast.show({ message, duration: Toast.DURATIONS.LONG })
    }
    // The user may have left while the request was under way, or a link may have opened a screen over this one.
    if (!navigation.isFocused()) return withoutAsking(() => NavigationService.back(key))
    // Replaces instead of pushing, so that going back from ClockIn does not lead to homework that
    // is already posted. The text is still set at this point, so without withoutAsking the leave
    // guard would ask for confirmation.
    withoutAsking(() => NavigationService.replace('ClockIn', { lessonId, courseId, fetchData, punchDate }))
  }

  async function addPictures() {
    // The limit is the room that is left: with 1 of 3 pictures attached, up to 2 more are taken.
    const chosen = await chooseHomeworkPictures(MAX_PICTURES - pictures.length)
    // Appends to the pictures present when the choice ends, not to those of the render that
    // started it, so a picture removed in between does not come back.
    setPictures((current) => [...current, ...chosen])
  }

  // Armed by text alone and released when the field is emptied again; pictures do not count.
  useLeaveGuard(text !== '', () => confirm({ title: '确定退出吗？' }))
  // Must stay above the early return: hooks have to run in the same order on every render, and
  // GoneState needs the close button too.
  useHeader({
    background: Color.card,
    left: {
      icon: 'close',
      'aria-label': '关闭',
      iconSize: styles.closeIcon,
      tintColor: Color.themeColor,
      onPress: () => NavigationService.back(key),
    },
    right: hasIds && { title: '提交', tintColor: Color.themeColor, onPress: submit },
  })

  if (!hasIds) return <GoneState />
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <Text style={styles.title}>{textParam(params.workTitle)}</Text>
      {Boolean(workContent) && <Text style={styles.task}>{workContent}</Text>}
      <TextInput
        autoFocus
        multiline
        placeholder="请输入作业内容…"
        value={text}
        style={styles.input}
        onChangeText={(typed) => isAcceptedText(typed) && setText(typed)}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
      />
      <View style={styles.pictures}>
        {pictures.map((picture, index) => (
          <View key={index}>
            <Image source={picture.uri} style={styles.tile} />
            <Touchable
              aria-label="删除图片"
              hitSlop={slop(6)}
              style={styles.remove}
              onPress={() => setPictures(pictures.filter((other) => other !== picture))}
            >
              <Icon name="deleteUploadItem" size={styles.removeIcon} />
            </Touchable>
          </View>
        ))}
        {pictures.length < MAX_PICTURES && (
          <Touchable aria-label="添加图片" style={[styles.tile, styles.addTile]} onPress={addPictures}>
            <View style={styles.plusBar} />
            <View style={[styles.plusBar, styles.upright]} />
          </Touchable>
        )}
      </View>
      {hasFocus && <KeyboardFloatView currentLength={text.length} maxLength={MAX_HOMEWORK_LENGTH} hideFinishButton />}
    </ScrollView>
  )
}

/**
 * The plus sign of the add tile is two bars laid over each other. In the style array upright
 * follows plusBar and overrides its size, which turns 48 by 4 into 4 by 48.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Color.card },
  // Room at the bottom, so that the field can scroll above the keyboard.
  content: { gap: '24px', padding: '30px', paddingBottom: '750px' },
  closeIcon: { width: '28px', height: '28px' },
  title: { fontSize: '34px', lineHeight: '48px', fontWeight: 'bold', color: Color.defaultTextColor },
  task: {
    padding: '24px',
    borderRadius: '8px',
    fontSize: '26px',
    lineHeight: '40px',
    color: Color.descTextColor,
    backgroundColor: Color._f6f6f6,
  },
  input: {
    height: 'auto',
    minHeight: '300px',
    fontSize: '30px',
    lineHeight: '44px',
    textAlignVertical: 'top',
    color: Color.defaultTextColor,
  },
  pictures: { flexDirection: 'row', gap: '30px' },
  tile: { width: '120px', height: '120px', borderRadius: '8px' },
  remove: { position: 'absolute', top: '-16px', right: '-16px' },
  removeIcon: { width: '38px', height: '38px' },
  addTile: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: Color._ddd },
  plusBar: { position: 'absolute', width: '48px', height: '4px', backgroundColor: Color.disabled },
  upright: { width: '4px', height: '48px' },
})
