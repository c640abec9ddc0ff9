import { View } from 'react-native'
import { Color } from '@/components/Color'
import { DrawerHeader } from '@/components/headers/DrawerHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { useStore } from '@/store/hooks'
import { VarnoTab } from './home/VarnoTab'
import DomesticInsureList from './insurance/DomesticInsureList'
import { useRole } from './useRole'

/** The tab "产品". Users with an insurance role see insurance only. */
export default function Product() {
  const uid = useStore((state) => state.user.uid)
  const { isINSURE } = useRole()

  return (
    <View style={styles.page}>
      <DrawerHeader headerTxt={isINSURE ? '保险产品' : '产品'} />
      {/* The tab stays mounted, and must start anew for the next user. */}
      {isINSURE ? <DomesticInsureList key={uid} /> : <VarnoTab key={uid} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.page },
})
