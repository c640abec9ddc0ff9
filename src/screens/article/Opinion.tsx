/*
 * Shows the box with the person's opinion on an article and decides where writing one begins. With
 * an opinion, the box offers to delete, edit or copy it; without one, a single button offers to
 * add it. Adding and editing both go through addOrEdit, which picks the editor or the suggestions
 * from the article's data. The box keeps no state of its own, so a change shows up once the
 * article it is given has changed.
 */
import { Image } from 'expo-image'
import { View } from 'react-native'
import { Click, EEventId, stats } from '@/api/analytics'
import type { FullArticle } from '@/api/answers/article'
import titlePicture from '@/assets/article/userOpinionTitle1.png'
import { ButtonContent } from '@/components/buttons/ButtonContent'
import { Color } from '@/components/Color'
import { copyText } from '@/components/copyText'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { confirm } from '@/overlays/confirm'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { OpinionPicker } from './OpinionPicker'
import { ownAvatar } from './ownCard'

/** Opens the editor on the person's opinion; without one, the suggestions; without those, the empty editor. */
export function addOrEdit({ articleId, userOpinion, opinionList }: FullArticle) {
  const suggestions = rowsOf(opinionList)
  // An empty text counts as no opinion. That is also what a deletion saves, so the next press
  // afterwards leads to the suggestions or the empty editor.
  if (userOpinion) {
    NavigationService.push('AddOpinion', { articleId, txt: userOpinion })
  } else if (suggestions.length > 0) {
    // The check on size keeps a second quick tap from laying another picker over the open one.
    if (OpinionPicker.size === 0) OpinionPicker.show({ articleId, opinionList: suggestions })
  } else {
    NavigationService.push('AddOpinion', { articleId })
    stats(EEventId.Articalshare, { [Click]: 'A端文章详情-点击添加观点按钮' })
  }
}

/** The signed-in person's opinion on an article, which goes with every share of it. */
export function Opinion({ article }: { article: FullArticle }) {
  const avatar = useStore(ownAvatar)
  const { articleId, userOpinion } = article
  // Goes into the button's label: three suggestions give "添加观点(3条)", none gives "创建观点".
  const suggested = rowsOf(article.opinionList).length

  async function confirmRemoval() {
    if (!(await confirm({ title: '确认删除吗', confirmText: '删除' }))) return
    // Deleting means saving an empty text. The dispatch is awaited, so the promise that reaches
    // Touchable through onPress stays pending until the action is done.
    await dispatchAndWait(Actions.article.saveUserOpinion(articleId, '', false))
  }

  function copy(opinion: string) {
    copyText(opinion, '观点已复制到剪贴板')
  }

  return (
    <View style={styles.box}>
      <Image source={titlePicture} accessibilityLabel="我的观点" style={styles.title} />
      {userOpinion ? (
        <>
          <Text style={styles.opinion}>{userOpinion}</Text>
          <View style={styles.actions}>
            <Action icon="delete" text="删除" onPress={confirmRemoval} />
            <Action icon="edit2" text="编辑" onPress={() => addOrEdit(article)} />
            <Action icon="copy" text="复制观点" onPress={() => copy(userOpinion)} />
          </View>
        </>
      ) : (
        <View style={styles.outline}>
          <Action
            icon="plus"
            text={suggested > 0 ? `添加观点(${suggested}条)` : '创建观点'}
            onPress={() => addOrEdit(article)}
          />
        </View>
      )}
      <View style={styles.avatar}>
        <Avatar imgUri={avatar} borderColor={Color._fff} {...(userOpinion ? largeAvatar : smallAvatar)} />
      </View>
    </View>
  )
}

/**
 * An opinion gets the larger portrait, and the objects are spread into Avatar as its size props.
 * They can stand below the component because it reads them at render time, after the module has
 * loaded.
 */
const largeAvatar = { avatarSize: '146px', borderWidth: '7px' } as const
const smallAvatar = { avatarSize: '120px', borderWidth: '5px' } as const

/**
 * Hands onPress on unwrapped, so a returned promise is not lost. The flexible width lets three
 * actions share a row equally, while a single one fills the whole outline.
 */
function Action({ icon, text, onPress }: { icon: IconName; text: string; onPress(): unknown }) {
  return (
    <Touchable style={styles.action} onPress={onPress}>
      <ButtonContent spinnerColor={brown} style={styles.actionContent}>
        <Icon name={icon} size={styles.icon} fill={brown} />
        <Text style={styles.actionText}>{text}</Text>
      </ButtonContent>
    </Touchable>
  )
}

/**
 * The stylesheet below reads both colours as soon as the module loads, so they must be declared
 * before it.
 */
const brown = '#8A6534'
const edge = '#F5E1C5'

/**
 * The avatar starts 50px above the box and overlaps its edge; the box's top margin of 50px keeps
 * it clear of what stands above. Changing one of the two calls for changing the other.
 */
const styles = StyleSheet.create({
  box: {
    marginTop: '50px',
    borderRadius: '12px',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: edge,
    backgroundColor: '#FFF3E4',
  },
  title: { width: '200px', height: '44px', marginTop: '36px', marginBottom: '28px', marginLeft: '36px' },
  avatar: { position: 'absolute', top: '-50px', right: '36px' },
  opinion: {
    marginHorizontal: '36px',
    marginBottom: '32px',
    fontSize: '28px',
    lineHeight: '36px',
    color: Color.defaultTextColor,
  },
  actions: { height: '88px', flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderColor: edge },
  outline: {
    width: '340px',
    height: '76px',
    alignSelf: 'center',
    marginBottom: '40px',
    borderRadius: '38px',
    borderWidth: 1,
    borderColor: '#D9B98A',
  },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  actionContent: { gap: '10px' },
  icon: { width: '26px', height: '26px' },
  actionText: { fontSize: '26px', color: brown },
})
