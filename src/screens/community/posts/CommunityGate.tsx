import { useIsFocused } from '@react-navigation/native'
import { Image } from 'expo-image'
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import authBackdrop from '@/assets/community/authBackdrop.png'
import authTitle from '@/assets/community/authTitle.png'
import { Color } from '@/components/Color'
import { PageHeader } from '@/components/headers/PageHeader'
import { SignInFirst } from '@/components/states/SignInFirst'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { useBackPress } from '@/overlays/backPress'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { selectIsAdviser } from '@/slices/roles'
import { useStore } from '@/store/hooks'
import { GoldButton } from './GoldButton'

/** Only certified advisers get the children, and with them the community's requests. The others get a dialog. */
export function CommunityGate({ children }: { children: ReactNode }) {
  const uid = useStore(({ user }) => user.uid)
  const isCertified = useStore(selectIsAdviser)
  const [wasCertified] = useState(isCertified)
  const isFocused = useIsFocused()
  if (isCertified) return children
  // Certified still, but the session has ended.
  if (wasCertified && !uid) return <SignInFirst />

  return (
    <View style={styles.page}>
      <Image source={authBackdrop} style={styles.backdrop} />
      {isFocused && <CommunityAuthDialog />}
    </View>
  )
}

function AuthDialog({ removeComponent: close }: LayerProps) {
  useBackPress()

  function leave() {
    close()
    NavigationService.back()
  }

  function certify() {
    close()
    NavigationService.replace('Authentication')
  }

  return (
    <View style={styles.overlay}>
      <PageHeader background="transparent" tint={Color.black} style={styles.header} onBack={leave} />
      <View role="dialog" aria-modal style={styles.card}>
        <Image source={authTitle} style={styles.title} />
        <Text style={styles.text}>
          这里是一个金融圈秘密情感匿名社区，每个主题会为你生成一个匿名昵称。无论是否相识，在此可以畅所欲言。
        </Text>
        <Text style={[styles.text, styles.rule]}>为了维护社区秩序，仅Varnolo认证用户才能访问匿名社区。</Text>
        <GoldButton text="立即认证" size="large" btnCellStyle={styles.button} onPress={certify} />
        <Touchable hitSlop={slop(20)} onPress={leave}>
          <Text style={styles.later}>稍后再说</Text>
        </Touchable>
      </View>
    </View>
  )
}

const CommunityAuthDialog = FixedComponent(AuthDialog)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card, overflow: 'hidden' },
  backdrop: { width: '750px', height: '1500px' },
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Color._000_60 },
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  card: {
    width: '590px',
    minHeight: '678px',
    alignItems: 'center',
    gap: '20px',
    paddingBottom: '32px',
    borderRadius: '12px',
    backgroundColor: Color.card,
    overflow: 'hidden',
  },
  title: { width: '590px', height: '190px' },
  text: { width: '500px', fontSize: '26px', lineHeight: '42px', color: Color.lightTextColor },
  rule: { color: Color.black },
  button: { width: '500px', marginTop: 'auto' },
  later: { fontSize: '24px', color: Color.lightTextColor },
})
