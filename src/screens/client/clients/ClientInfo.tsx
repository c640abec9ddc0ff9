/*
 * Shows a client's basic details from the store and fetches them when they are not there. The
 * route's ids give a key, and the key selects the record. The result of the fetch is not read
 * here: the screen changes when the record appears in the store under that same key.
 */
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { LineHeng } from '@/components/Line'
import { ScrollView } from '@/components/ScrollView'
import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { signedInOnly } from '@/components/states/signedInOnly'
import { useLoad } from '@/components/states/useLoad'
import { Waiting } from '@/components/states/Waiting'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { clientKey } from '@/slices/client'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { useStore } from '@/store/hooks'

export default signedInOnly(function ClientInfo({ route: { params } }: ScreenProps<'ClientInfo'>) {
  // `map` also passes the index and the array to `textParam`, which matters if that function ever
  // takes a second argument.
  const [uid, unionId] = [params.uid, params.unionId].map(textParam)
  const key = clientKey({ uid, unionId })
  const info = useStore((state) => state.client.clientObj?.[key])

  // The client's detail has fetched it already, but a link opens this screen alone.
  const load = () => dispatchAndWait(Actions.client.fetchCustomerBasicInfo({ uid, unionId }))
  // A stored record or an empty key keeps the load switched off. As the key is the load's
  // dependency, other ids count as another load.
  const { isLoading, retry } = useLoad([key], load, { enabled: key !== '' && !info })

  // The empty key is tested first, since no load runs for it and neither waiting nor a retry could
  // end that state. After that, a load that finishes without a record in the store ends in the
  // error state, whatever the reason.
  if (!key) return <GoneState />
  if (!info) return isLoading ? <Waiting /> : <ErrorState onRetry={retry} />
  return (
    <ScrollView>
      <Text role="heading" style={styles.heading}>
        基本信息
      </Text>
      <View style={styles.card}>
        <Field label="姓名" value={info.name || '--'} />
        <LineHeng style={styles.line} />
        <Field label="微信昵称" value={info.wechatNickName} />
      </View>
      <View style={styles.card}>
        <Row label="手机号" value={info.mobile} />
        <LineHeng style={styles.line} />
        <Row label="客户来源" value={info.customerSource} />
      </View>
    </ScrollView>
  )
})

interface EntryProps {
  label: string
  value?: string
}

/**
 * Stacks the label over the value. The minimum height of 40px keeps the line's place when the
 * value is missing; the caller gives only the name a `--` instead.
 */
const Field = ({ label, value }: EntryProps) => (
  <View style={styles.field}>
    <Text style={styles.fieldLabel}>{label}</Text>
    <Text style={styles.dark}>{value}</Text>
  </View>
)

/**
 * Puts the value at the right of the label. It takes the remaining width, so long text wraps there
 * and leaves the label alone.
 */
const Row = ({ label, value }: EntryProps) => (
  <View style={styles.row}>
    <Text style={styles.dark}>{label}</Text>
    <Text style={styles.rowValue}>{value}</Text>
  </View>
)

/**
 * The line's right margin of -30px cancels the card's padding of 30px, so dividers reach the
 * card's right edge but stay indented on the left.
 */
const styles = StyleSheet.create({
  heading: { margin: '30px', fontSize: '24px', fontWeight: 'bold', color: Color._000_85 },
  card: {
    gap: '30px',
    marginHorizontal: '30px',
    marginBottom: '30px',
    padding: '30px',
    borderRadius: '8px',
    backgroundColor: Color.card,
  },
  line: { marginRight: '-30px' },
  field: { gap: '12px' },
  fieldLabel: { fontSize: '24px', color: Color._000_45 },
  dark: { minHeight: '40px', fontSize: '28px', lineHeight: '40px', color: Color._000_85 },
  row: { flexDirection: 'row', gap: '30px' },
  rowValue: { flex: 1, fontSize: '28px', lineHeight: '40px', textAlign: 'right', color: Color._000_45 },
})
