import { useEffect, useRef, useState } from 'react'
import { View, type TextInputInstance } from 'react-native'
import type { NicknameAvatar } from '@/api/answers/community'
import { execApi, mainApi, submitApi, type CallFlags } from '@/api/client'
import { explainFailure } from '@/api/endedSession'
import { whileLoading } from '@/api/feedback'
import { Color } from '@/components/Color'
import { isBlank } from '@/components/format/blank'
import { cutToLength } from '@/components/format/textCutting'
import { useHeader } from '@/components/headers/useHeader'
import { BLUR_TIME, CountedTextInput } from '@/components/inputs/CountedTextInput'
import { KeyboardAvoider } from '@/components/KeyboardAvoider'
import { Avatar } from '@/components/pictures/Avatar'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { isFormOpen, useLeaveGuard, useUnsavedInput, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { functionParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { timeout } from '@/platform/timing'
import { useStore } from '@/store/hooks'
import { CommunityGate } from './posts/CommunityGate'
import { CommunityPostTag } from './posts/CommunityPostTag'
import { GoldButton } from './posts/GoldButton'
import { PictureGrid } from './posts/PictureGrid'

/** In UTF-16 units. */
const MAX_LENGTH = 1000

const askToLeave = async () =>
  (await showActionSheet({ title: '退出后内容会消失', options: ['退出'], tintColor: Color.gold })) === '退出'

/** The editor of a new post in the community. */
export default function AddCommunityScreen(props: ScreenProps<'AddCommunity'>) {
  return (
    <CommunityGate>
      <Editor {...props} />
    </CommunityGate>
  )
}

const requestIdentity = async (flags?: CallFlags) => {
  const call = { params: { communityId: 0 }, showLoading: false, ...flags }
  return (await execApi(mainApi.comment.get_nickname, call))?.nicknameAvatar
}

function Editor({ route }: ScreenProps<'AddCommunity'>) {
  const onSuccess = functionParam(route.params.onSuccess)
  const tagName = useStore(({ community }) => community.tag?.tagName)
  const input = useRef<TextInputInstance>(null)
  const typed = useRef('')
  const [canSubmit, setCanSubmit] = useState(false)
  const [imageList, setImageList] = useState<readonly string[]>([])
  const [identity, setIdentity] = useState<NicknameAvatar>()

  useEffect(() => void requestIdentity().then(setIdentity), [])

  useLeaveGuard(canSubmit, askToLeave)
  useUnsavedInput(imageList.length > 0)

  async function publish() {
    input.current?.blur()
    // Under the overlay, or a user who leaves meanwhile would be told that the post is dropped, and it would be sent.
    await whileLoading(true, () => timeout(BLUR_TIME))
    const poster = identity ?? (await requestIdentity({ showLoading: true, showLogin: true, showToast: false }))
    // A link can close the form meanwhile.
    if (!isFormOpen(route.name)) return
    setIdentity(poster)
    const nicknameId = poster?.nicknameId
    if (!nicknameId) return explainFailure('请返回后重试')

    const content = cutToLength(typed.current, MAX_LENGTH).replace(/\n{3,}/g, '\n\n')
    if (!(await submitApi(mainApi.comment.community_add, { params: { content, imageList, nicknameId } }))) return
    withoutAsking(() => NavigationService.back(route.key))
    onSuccess?.()
  }

  useHeader({
    background: Color.card,
    title: identity && (
      <View style={styles.identity}>
        <Avatar imgUri={identity.avatar} avatarSize="48px" />
        <Text numberOfLines={1} style={styles.nickname}>
          {identity.nickname}
        </Text>
        <CommunityPostTag tagText={tagName} />
      </View>
    ),
    right: (
      <GoldButton text="发布" size="small" gColors={['#F0D0A3', '#E2BF97']} disabled={!canSubmit} onPress={publish} />
    ),
  })

  return (
    <KeyboardAvoider style={styles.page}>
      <ScrollView
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <View style={styles.inputRow}>
          <CountedTextInput
            ref={input}
            multiline
            maxLength={MAX_LENGTH}
            enableFloatView={{ hideFinishButton: true, enableRemoveEmojis: true }}
            placeholder="每一次创造都很精彩…"
            placeholderTextColor={Color.disabled}
            returnKeyLabel="换行"
            style={styles.input}
            onChangeText={(text) => {
              typed.current = text
              setCanSubmit(!isBlank(text))
            }}
          />
        </View>
        <PictureGrid links={imageList} onChange={setImageList} />
      </ScrollView>
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  identity: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  nickname: { flexShrink: 1, marginLeft: '12px', fontSize: '28px', color: Color.black },
  // The bottom padding is the room of the counted bar.
  content: { padding: '30px', paddingBottom: '118px' },
  inputRow: { flexDirection: 'row', marginBottom: '30px' },
  input: { height: '336px', padding: 0, fontSize: '28px', lineHeight: '48px', textAlignVertical: 'top' },
})
