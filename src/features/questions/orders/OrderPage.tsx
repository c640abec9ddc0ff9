import type { ComponentProps } from 'react'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import { TipsPhoneCall } from '@/components/lists/TipsPhoneCall'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { UserInfoBar } from '@/features/questions/UserInfoBar'
import { confirm } from '@/overlays/confirm'
import type { Action } from '@/store/catalog'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { blueHeader } from './blueHeader'

/** Asks, and then dispatches the action that deletes the record. */
export async function confirmDeletion(title: string, action: Action) {
  if (await confirm({ title, confirmText: '确认删除' })) await dispatchAndWait(action)
}

/** The header of an order's screen. With `onDelete` it offers to delete the record. */
export function useOrderHeader(onDelete: (() => unknown) | false) {
  useHeader({ ...blueHeader, right: onDelete && { title: '删除记录', onPress: onDelete } })
}

/** The scrolling blocks of an order, and under them the offer of help. */
export function OrderPage({ children, ...props }: ComponentProps<typeof ScrollView>) {
  return (
    <ScrollView {...props} contentContainerStyle={styles.content}>
      {children}
      <TipsPhoneCall style={styles.help} />
    </ScrollView>
  )
}

/** The other party, as a block of the page. */
export function OrderParty(props: ComponentProps<typeof UserInfoBar>) {
  return <UserInfoBar {...props} avatarSize="72px" tagSize="22px" style={styles.party} />
}

const styles = StyleSheet.create({
  content: { paddingBottom: BOTTOM_INSET },
  help: { marginTop: '12px', marginBottom: '40px' },
  party: {
    marginTop: '24px',
    marginHorizontal: '30px',
    paddingHorizontal: '30px',
    borderRadius: '12px',
    backgroundColor: Color.card,
  },
})
