import { useEffect, useRef, useState } from 'react'
import { Animated, View, type ScrollViewInstance, type TextInputInstance } from 'react-native'
import type { TagGroup } from '@/api/answers/consultation'
import { execApi, mainApi, submitApi } from '@/api/client'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import { withoutLineBreaks } from '@/components/format/lineBreaks'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { SCORES, StarIcon } from '@/components/Stars'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { TextInput } from '@/components/TextInput'
import { Touchable } from '@/components/Touchable'
import { useNativeDriver } from '@/platform/animation'
import { os } from '@/platform/device'
import { rowsOf } from '@/store/merge'

const COMMENT_POPUP_HEIGHT = px(os === 'ios' ? 1100 : 700)
const STARS_HEIGHT = px(152)
const STARS_TOP = px(88)
/** Until a star is chosen, the stars stand alone in the middle of the panel. */
const STARS_START_TOP = (COMMENT_POPUP_HEIGHT - STARS_HEIGHT) / 2 - px(30)

interface Params {
  orderId: string
  /** Without them the panel loads them itself. */
  tags?: readonly TagGroup[]
  commentSuccess(): void
}

/** Opens the panel in which the buyer confirms a finished consultation and evaluates it. */
export function showCommentPopup(params: Params) {
  PopupPanel.show({ routes: { CommentPopup }, initRouteParams: params, enableKeyboardAvoid: true, style: styles.panel })
}

const tagsOf = (group: TagGroup | undefined) => group?.tags?.split(',').filter(Boolean) ?? []

function CommentPopup({ nav }: PanelPageProps<Params>) {
  const { orderId, tags: givenGroups, commentSuccess } = nav.params
  const [groups, setGroups] = useState(rowsOf(givenGroups))
  const [score, setScore] = useState(0)
  const [picked, setPicked] = useState<readonly string[]>([])
  const [text, setText] = useState('')
  const [starsOffset] = useState(() => new Animated.Value(STARS_START_TOP - STARS_TOP))
  const [formOpacity] = useState(() => new Animated.Value(0))
  const page = useRef<ScrollViewInstance>(null)
  const input = useRef<TextInputInstance>(null)
  const hasScore = score > 0
  const groupOf = (stars: number) => groups.find(({ star }) => star === stars)
  const group = groupOf(score)

  useEffect(() => {
    if (rowsOf(givenGroups).length > 0) return
    execApi(mainApi.consult.get_comment_tags).then((data) => setGroups(rowsOf(data?.tag)))
  }, [givenGroups])

  useEffect(() => {
    if (!hasScore) return
    const reveal = Animated.sequence([
      Animated.timing(starsOffset, { toValue: 0, duration: 350, useNativeDriver }),
      Animated.timing(formOpacity, { toValue: 1, duration: 350, useNativeDriver }),
    ])
    reveal.start(() => page.current?.scrollToEnd())
    return () => reveal.stop()
  }, [formOpacity, hasScore, starsOffset])

  function changeScore(stars: number) {
    setScore(stars)
    setPicked(picked.filter((tag) => tagsOf(groupOf(stars)).includes(tag)))
  }

  const toggle = (tag: string) =>
    setPicked(picked.includes(tag) ? picked.filter((other) => other !== tag) : [...picked, tag])

  async function submit() {
    const params = { orderId, score, tags: picked.join(','), content: withoutLineBreaks(text) }
    if (!(await submitApi(mainApi.consult.comment, { params }))) return
    nav.goBack()
    commentSuccess()
  }

  return (
    <>
      <ScrollView
        ref={page}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        // The keyboard makes the page lower, and must not cover the text.
        onLayout={() => input.current?.isFocused() && page.current?.scrollToEnd()}
      >
        <Animated.View style={[styles.stars, { transform: [{ translateY: starsOffset }] }]}>
          <CommentStar score={score} desc={group?.starDesc} scoreChanged={changeScore} />
        </Animated.View>
        {hasScore && (
          <Animated.View style={{ opacity: formOpacity }}>
            <View style={styles.tags}>
              {tagsOf(group).map((tag) => (
                <Tag key={tag} text={tag} isPicked={picked.includes(tag)} onPress={() => toggle(tag)} />
              ))}
            </View>
            <TextInput
              ref={input}
              multiline
              value={text}
              placeholder="简单说几句吧..."
              style={styles.input}
              onChangeText={setText}
            />
          </Animated.View>
        )}
      </ScrollView>
      {hasScore && <ThemeButton text="提交" buttonWrapStyle={styles.submit} onPress={submit} />}
    </>
  )
}

CommentPopup.navOptions = { title: '服务确认与评价' }

function CommentStar({
  score,
  desc,
  scoreChanged,
}: {
  score: number
  desc?: string
  scoreChanged(score: number): void
}) {
  return (
    <>
      <View role="radiogroup" style={styles.starRow}>
        {SCORES.map((star) => (
          <Touchable
            key={star}
            role="radio"
            aria-label={`${star}星`}
            aria-checked={star === score}
            onPress={() => scoreChanged(star)}
          >
            <StarIcon isLit={star <= score} size="84px" />
          </Touchable>
        ))}
      </View>
      <Text style={[styles.hint, Boolean(desc) && styles.desc]}>{desc || '请选择评价星级'}</Text>
    </>
  )
}

function Tag({ text, isPicked, onPress }: { text: string; isPicked: boolean; onPress(): void }) {
  return (
    <Touchable
      role="checkbox"
      aria-checked={isPicked}
      style={[styles.tag, isPicked && styles.pickedTag]}
      onPress={onPress}
    >
      <Text style={[styles.tagText, isPicked && styles.pickedText]}>{text}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  panel: { height: COMMENT_POPUP_HEIGHT, paddingBottom: BOTTOM_INSET },
  content: { flexGrow: 1, paddingTop: STARS_TOP },
  stars: { height: STARS_HEIGHT, alignItems: 'center', justifyContent: 'space-between' },
  starRow: { flexDirection: 'row', gap: '24px' },
  hint: { fontSize: '28px', color: Color.lightTextColor },
  desc: { fontWeight: 'bold', color: Color.defaultTextColor },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: '20px', marginVertical: '30px' },
  tag: {
    height: '88px',
    justifyContent: 'center',
    marginHorizontal: '15px',
    paddingHorizontal: '40px',
    borderWidth: '2px',
    borderRadius: '44px',
    borderColor: Color.divider,
  },
  pickedTag: { borderColor: Color.lightBlue },
  tagText: { fontSize: '26px', color: Color.defaultTextColor },
  pickedText: { color: Color.lightBlue },
  input: {
    flex: 0,
    flexBasis: 'auto',
    height: '170px',
    marginHorizontal: '30px',
    padding: '20px',
    borderRadius: '8px',
    fontSize: '28px',
    textAlignVertical: 'top',
    backgroundColor: Color._f8f8f8,
  },
  submit: { marginVertical: '24px', marginHorizontal: '30px' },
})
