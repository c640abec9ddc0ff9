import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import logo from '@/assets/upgrade/logo.png'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { FixedComponent } from '@/overlays/FixedComponent'
import { onDownloadProgress } from '@/platform/CUpdate'

function Downloading() {
  const [percent, setPercent] = useState(0)

  useEffect(() => {
    const progress = onDownloadProgress(setPercent)
    return () => progress.remove()
  }, [])

  return (
    <View style={styles.page}>
      <Image source={logo} contentFit="contain" style={styles.logo} />
      <View style={styles.progress}>
        <Text style={styles.text}>更新中{percent}%...</Text>
        <View role="progressbar" aria-valuenow={percent} style={styles.track}>
          <View style={[styles.bar, { width: `${percent}%` }]} />
        </View>
      </View>
    </View>
  )
}

export const DownloadingView = FixedComponent(Downloading)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  logo: { height: '707px', marginTop: '90px' },
  progress: { position: 'absolute', right: 0, bottom: '262px', left: 0, alignItems: 'center', gap: '24px' },
  text: { fontSize: '32px', color: Color.defaultTextColor },
  track: { width: 240, height: 6, borderRadius: 3, backgroundColor: Color._f0f0f0, overflow: 'hidden' },
  bar: { height: 6, backgroundColor: Color.brand },
})
