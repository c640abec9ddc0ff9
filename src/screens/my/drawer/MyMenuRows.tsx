/*
 * Builds the drawer's menu from the user and rmSign slices of the store. Flags decide which rows
 * exist, and the loaded data decides what a row says and where a press leads. Rows that open a
 * screen go through navigateTo, which records the click first; the sheets and the WeChat popup
 * open without it.
 */
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { ListItem } from '@/components/lists/ListItem'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { WeChatBindPopup } from '@/features/signIn/WeChatBindPopup'
import { isSameId } from '@/slices/paging'
import { getRole } from '@/slices/roles'
import { useStore } from '@/store/hooks'
import { isUserAudit } from '@/store/reviewMode'
import { showAuthInfo, showCollaboratingExpert } from './infoPanels'
import { navigateTo } from './mineEvents'

export function MyMenuRows() {
  const { uid, roleList, isCheckRole, isMaster, weChat, userMy } = useStore((state) => state.user)
  const { authInfo, arByRMInfo: expert } = useStore((state) => state.rmSign)
  // The chain can end in undefined or an empty string as well as a boolean, so the row below is
  // chosen with a ternary: an empty string left as a child of a View is an error in React Native.
  // An expert whose arIfaId matches the user's own uid gets no row.
  const hasExpert = getRole(roleList).isRM && expert?.arIfaId && !isSameId(expert.arIfaId, uid)
  // False both for another status and while authInfo is unset. The text tells these two apart, but
  // a press does not: either way it opens AuthScreen, and only 'ONE' opens the sheet, which needs
  // a loaded authInfo.
  const isVerified = authInfo?.isEnum === 'ONE'

  return (
    <View style={styles.rows}>
      {isCheckRole && (
        <Row iconName="my_authentication" label="认证审核" onPress={() => navigateTo('CertificationAudit')} />
      )}
      {isMaster && <Row iconName="my_serviceRecord" label="服务记录" onPress={() => navigateTo('MasterRecordList')} />}
      {!isUserAudit() && <InviteRow actUrl={userMy?.inviteUrl} />}
      {hasExpert ? (
        <Row iconName="my_rm" label="协作专家" text={expert.nickname} onPress={() => showCollaboratingExpert(expert)} />
      ) : null}
      <Row
        iconName="my_auth"
        label="实名认证"
        // Empty until the status has loaded.
        text={authInfo && (isVerified ? '已认证' : '未认证')}
        textStyle={!isVerified && styles.missing}
        onPress={() => (isVerified ? showAuthInfo(authInfo) : navigateTo('AuthScreen'))}
      />
      <Row
        iconName="my_wechat"
        label="绑定微信"
        text={weChat ? '已绑定' : '未绑定'}
        textStyle={!weChat && styles.missing}
        onPress={WeChatBindPopup.show}
      />
      <Row iconName="my_feedBack" label="意见反馈" onPress={() => navigateTo('FeedBack')} />
      <Row iconName="set" label="设置" onPress={() => navigateTo('Setting')} />
    </View>
  )
}

/** `actUrl` is the page of the invitation campaign, while one is running. */
function InviteRow({ actUrl }: { actUrl?: string }) {
  // Undefined and an empty string both end here, so the plain invitation is also what shows before
  // userMy has arrived.
  if (!actUrl) return <Row iconName="my_invite" label="邀请好友" onPress={() => navigateTo('Invite')} />
  return (
    <Row iconName="my_invite" label="邀请好友" onPress={() => navigateTo('InviteActivity', { actUrl })}>
      <View style={styles.badge}>
        <Text style={styles.badgeText}>送购物卡</Text>
      </View>
    </Row>
  )
}

/**
 * The caller's props are spread last and win over the defaults. A style given by a caller replaces
 * the one here as a whole and is not merged with it.
 */
function Row(props: ComponentProps<typeof ListItem>) {
  return <ListItem iconSize={styles.icon} labelStyle={styles.label} itemStyle={styles.row} {...props} />
}

const styles = StyleSheet.create({
  rows: { marginTop: '16px' },
  row: { height: '104px', paddingRight: '20px', borderBottomWidth: StyleSheet.hairlineWidth },
  icon: { width: '40px', height: '40px' },
  label: { marginLeft: '20px' },
  missing: { color: Color._fe7849 },
  badge: { paddingHorizontal: '12px', borderRadius: '16px', backgroundColor: '#FF3139' },
  badgeText: { fontSize: '20px', lineHeight: '32px', color: Color._fff },
})
