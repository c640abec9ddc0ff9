/*
 * Lists the two groups of people that staff can approve: those who submitted a credential and
 * those who have only registered. Each list reads its own page data from the store and reloads
 * from page 1 on focus, while BaseListComponent asks for further pages through fetchData. A row
 * leads on by navigation: an application opens its detail screen first, a registered user goes
 * straight to approval. The params handed over carry the authType that the later screens use to
 * tell the two cases apart.
 */
import { useFocusEffect } from '@react-navigation/native'
import { memo, useCallback } from 'react'
import { View } from 'react-native'
import type { Application } from '@/api/answers/certification'
import type { UncertifiedAdviser } from '@/api/answers/user'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { auditTimeFormat, lastViewTimeFormat } from '@/components/format/timeFormats'
import Icon from '@/components/icons/Icon'
import { LineHeng } from '@/components/Line'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { Avatar } from '@/components/pictures/Avatar'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import type { PageRequest } from '@/slices/paging'
import { Actions } from '@/store/actions'
import type { Action } from '@/store/catalog'
import { useDispatch, useStore } from '@/store/hooks'
import { AuthType } from './AuthType'

/** A decision changes both lists, so they start anew whenever the screen comes to the top. */
function useRefreshOnFocus(fetchPage: (request: PageRequest) => Action) {
  const dispatch = useDispatch()
  // useFocusEffect runs its callback again whenever the callback's identity changes, so
  // useCallback is required. Pass a stable fetchPage, such as a member of Actions: an inline arrow
  // would be new on each render and send a request each time.
  useFocusEffect(
    useCallback(() => {
      // Page 1 with refresh replaces what earlier visits had loaded, and showLoading is off
      // because a list may already be on screen.
      dispatch(fetchPage({ pageNo: 1, refresh: true, showLoading: false }))
    }, [dispatch, fetchPage]),
  )
}

/** The credentials that wait for a decision. */
export function CertificationWaitList() {
  const applications = useStore((state) => state.masterAudit.waitAudit)
  const dispatch = useDispatch()
  useRefreshOnFocus(Actions.masterAudit.fetchWaitList)

  // The first page comes from the focus effect above, which is why autoLoad is off here. The keys
  // are made from authId, a number that must become a string for the list.
  return (
    <BaseListComponent
      dataList={applications?.list}
      paging={applications}
      fetchData={(load) => dispatch(Actions.masterAudit.fetchWaitList(load))}
      autoLoad={false}
      keyExtractor={({ authId }) => String(authId)}
      renderItem={({ item }) => <ApplicationRow application={item} />}
      ListHeaderComponent={<ColumnTitles time="提审时间" />}
      ItemSeparatorComponent={Separator}
      contentContainerStyle={styles.list}
    />
  )
}

/** The users who can be approved without a credential. */
export function CertificationRegisteredList() {
  // This list lives in the user slice, not in masterAudit like the waiting one, so a change to one
  // slice's paging does not reach the other.
  const users = useStore((state) => state.user.audit)
  const dispatch = useDispatch()
  useRefreshOnFocus(Actions.user.fetchUncertifiedLcsList)

  return (
    <BaseListComponent
      dataList={users?.list}
      paging={users}
      fetchData={(load) => dispatch(Actions.user.fetchUncertifiedLcsList(load))}
      keyExtractor={({ uid }) => uid}
      renderItem={({ item }) => <RegisteredRow user={item} />}
      ListHeaderComponent={<ColumnTitles time="注册日期" />}
      ItemSeparatorComponent={Separator}
      contentContainerStyle={styles.list}
    />
  )
}

/**
 * With memo a row renders again only when its application object is replaced, which keeps long
 * lists cheap while further pages arrive.
 */
const ApplicationRow = memo(function ApplicationRow({ application }: { application: Application }) {
  // The detail screen reads name and mobile, so these two fields are renamed here; the rest, such
  // as authId, authPicture and submitTime, travel on under their own names.
  const { nickname: name, mobileMask: mobile, ...details } = application
  const open = () =>
    NavigationService.navigate('CertificationDetail', { ...details, name, mobile, authType: AuthType.Authstr })

  return (
    <Touchable activeOpacity={0.8} style={styles.row} onPress={open}>
      <Person avatar={details.avatar} name={name} mobile={mobile} />
      <Text style={styles.grey}>{auditTimeFormat(details.submitTime)}</Text>
      <Icon name="arrow" size={{ width: '9px', height: '18px' }} fill={Color.lightTextColor} />
    </Touchable>
  )
})

const RegisteredRow = memo(function RegisteredRow({ user }: { user: UncertifiedAdviser }) {
  const { uid, name, isWaitCheck } = user
  // No authId is sent, as there is no credential. The name goes along as nickName, which the
  // approval screen offers as a substitute for the true name.
  const approve = () =>
    NavigationService.navigate('CertificationAgree', { nickName: name, authType: AuthType.Register, uid })

  // While isWaitCheck is set, the button reads 处理中 and has no onPress, so the same user cannot be
  // sent to approval from this row again.
  return (
    <View style={styles.row}>
      <Person {...user} />
      <Text style={styles.grey}>{lastViewTimeFormat(user.createTime)}</Text>
      <BlockButton
        text={isWaitCheck ? '处理中' : '认证'}
        btnCellStyle={styles.button}
        btnTextStyle={styles.buttonText}
        onPress={isWaitCheck ? undefined : approve}
      />
    </View>
  )
})

/**
 * The fragment makes the avatar and the texts direct children of the row, so they take its
 * direction and gap. The texts have flex 1, which pushes whatever follows to the right edge and
 * gives a long name a width to be cut at.
 */
const Person = ({ avatar, name, mobile }: { avatar?: string; name?: string; mobile?: string }) => (
  <>
    <Avatar imgUri={avatar} avatarSize="84px" />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text style={styles.grey}>{mobile}</Text>
    </View>
  </>
)

const ColumnTitles = ({ time }: { time: string }) => (
  <View style={styles.columnTitles}>
    <Text style={styles.grey}>用户</Text>
    <Text style={styles.grey}>{time}</Text>
  </View>
)

const Separator = () => (
  <View style={styles.separator}>
    <LineHeng />
  </View>
)

const styles = StyleSheet.create({
  list: { paddingBottom: BOTTOM_INSET },
  columnTitles: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: '20px',
    paddingHorizontal: '30px',
    paddingVertical: '24px',
    backgroundColor: Color.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: '20px', padding: '30px', backgroundColor: Color.card },
  texts: { flex: 1, gap: '6px' },
  name: { fontSize: '30px', color: Color.defaultTextColor },
  grey: { fontSize: '24px', color: Color.lightTextColor },
  button: { width: '142px', height: '60px', borderWidth: 1, borderColor: Color.brand, backgroundColor: Color.card },
  buttonText: { fontSize: '26px', fontWeight: 'bold', color: Color.brand },
  separator: { paddingLeft: '126px', backgroundColor: Color.card },
})
