/*
 * Lists every overlay sample as a button that opens it. The samples table holds it all: outer keys
 * become section titles, inner keys become button texts, and the functions are the press handlers.
 * Overlays only walks that table and keeps no state, because the openers call the overlay modules
 * directly. Choices made in an overlay come back through callbacks or promises and are mostly
 * reported with a toast.
 */
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { ImageViewer } from '@/components/pictures/ImageViewer'
import { showActionSheet } from '@/components/popups/ActionSheet'
import { ChoiceItemType, ChoiceMenus, CloseType } from '@/components/popups/ChoiceMenus'
import { PickerPopup } from '@/components/popups/PickerPopup'
import { ETrianglePosition, TrianglePopMenu, type MenuEntry } from '@/components/popups/TrianglePopMenu'
import { HEADER_HEIGHT } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { TextInput } from '@/components/TextInput'
import { confirm } from '@/overlays/confirm'
import { Dialog, showAlert } from '@/overlays/Dialog'
import { Loading } from '@/overlays/Loading'
import { Toast } from '@/overlays/Toast'
import { showCommentPanel, showPayPanel } from './panels'
import { Sample, say, Section, Sections } from './Section'

/**
 * Shared by two dialogs below. The cancel entry has no onPress, so only the confirm button reports
 * anything.
 */
const buttons = [{ text: '取消' }, { text: '确认', onPress: () => say('已确认') }]
const terms = '市场有风险，投资需谨慎。过往业绩不预示未来表现，请根据自身的风险承受能力作出决定。'
/**
 * Wraps plain names in the shape ChoiceMenus takes: scenes('基金') gives [{ sceneName: '基金' }].
 */
const scenes = (...names: string[]) => names.map((sceneName) => ({ sceneName }))
const certificates = [
  '基金从业资格',
  '证券从业资格',
  '保险代理人资格',
  '金融理财师',
  '国际金融理财师',
  '特许金融分析师',
]
const pictures = ['banner/1', 'poster/2', 'missing/3'].map((name) => `/pictures/${name}.svg`)
const menuList: MenuEntry[] = [
  { menuIcon: 'article_menuPublish', menuTxt: '发表文章', onMenuClick: () => say('发表文章') },
  { menuIcon: 'article_menuImport', menuTxt: '导入文章', onMenuClick: () => say('导入文章') },
]

/**
 * Openers may return anything, a promise included, because the result is not used here. Both
 * levels of keys also serve as React keys, and an object cannot hold the same one twice.
 */
const samples: Record<string, Record<string, () => unknown>> = {
  Dialog: {
    // The toast follows only when confirm resolves to something truthy; otherwise the handler ends
    // silently.
    确认: async () => (await confirm({ title: '确认删除吗？', message: '删除后无法恢复' })) && say('已确认'),
    只有一个按钮: () => showAlert('账号已在其他设备登录', '知道了'),
    // Repeats the terms 24 times to overfill the dialog. The mark at the very end shows whether
    // the last of the text can be reached.
    很长的文字: () => Dialog.show({ title: '风险提示', subTitle: `${terms.repeat(24)}（完）`, buttons }),
    带输入框: () =>
      Dialog.show({
        title: '请输入兑换码',
        content: (
          <View style={styles.field}>
            <TextInput autoFocus placeholder="兑换码" style={styles.input} />
          </View>
        ),
        buttons,
      }),
  },
  'Toast, Loading': {
    短提示: () => say('已复制'),
    长提示: () => Toast.show({ message: terms, duration: Toast.DURATIONS.LONG }),
    // Loading.show() is an argument, so it runs at once, before the timer starts. What it returns
    // is handed to Loading.hide 3000 ms later, which ties the hiding to this showing.
    加载三秒: () => setTimeout(Loading.hide, 3000, Loading.show()),
  },
  showActionSheet: {
    // Only null or undefined falls back to the "nothing chosen" text; any other result is shown as
    // it is.
    选择图片: async () => say((await showActionSheet({ title: '选择图片', options: ['相册', '拍照'] })) ?? '没有选择'),
    金色无标题: () => showActionSheet({ options: ['退出'], tintColor: Color.gold }),
  },
  PopupPanel: { 多页面板: showPayPanel, 评论面板: showCommentPanel },
  PickerPopup: {
    // Each certificate's id is its position in the array, 0 to 5, so reordering the list changes
    // the ids.
    选择证书: () =>
      PickerPopup.show({
        list: certificates.map((selectName, selectId) => ({ selectId, selectName })),
        onComplete: ({ selectName }) => say(`已选择${selectName}`),
      }),
    // Shows the picker with no rows, and with no onComplete to call.
    空列表: () => PickerPopup.show({ list: [] }),
  },
  ChoiceMenus: {
    // The selected item is a fresh object, not the one inside tabs, so the two agree by sceneName
    // and not by identity.
    半屏菜单: () =>
      ChoiceMenus.show({
        tabs: scenes('全部', '保险', '基金', '信托', '海外房产'),
        selectedItem: { sceneName: '基金' },
        toTop: HEADER_HEIGHT,
        onMenuItemClick: ({ sceneName }) => say(sceneName),
      }),
    // Here each tab is a group with its own scenes, which goes with ChoiceItemType.GROUP; the menu
    // above passes flat scenes and no item type. One name is overlong on purpose, to show how a
    // cell copes.
    分组菜单: () =>
      ChoiceMenus.show({
        tabs: [
          { groupName: '人生阶段', groups: scenes('子女教育', '养老规划', '财富传承', '很长很长很长的场景名称') },
          { groupName: '资产配置', groups: scenes('保险', '基金') },
        ],
        choiceItemType: ChoiceItemType.GROUP,
        showClose: true,
        closeType: CloseType.AnotherLine,
        fullScreen: true,
        toTop: HEADER_HEIGHT,
        onMenuItemClick: ({ sceneName }) => say(sceneName),
      }),
  },
  TrianglePopMenu: {
    指向右上: () => TrianglePopMenu.show({ menuList }),
    // Differs from the entry above only in trianglePosition, which the other leaves to the
    // component's default.
    指向左下: () => TrianglePopMenu.show({ menuList, trianglePosition: ETrianglePosition.bottomLeft }),
  },
  ImageViewer: { 查看图片: () => ImageViewer.show({ imageUrls: pictures }) },
}

export function Overlays() {
  return (
    <Sections>
      {Object.entries(samples).map(([title, openers]) => (
        <Section key={title} title={title}>
          <Sample row>
            {Object.entries(openers).map(([text, open]) => (
              <BlockButton key={text} text={text} btnCellStyle={styles.opener} onPress={open} />
            ))}
          </Sample>
        </Section>
      ))}
    </Sections>
  )
}

const styles = StyleSheet.create({
  opener: { width: '330px' },
  field: { flexDirection: 'row', marginHorizontal: '44px', marginBottom: '44px' },
  input: { paddingHorizontal: '24px', borderRadius: '12px', backgroundColor: Color._f4f4f4 },
})
