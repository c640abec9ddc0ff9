/*
 * Shows one submitted credential with its applicant, dates and channel codes, and leads to
 * approval or rejection. Everything shown comes from the route params that the waiting list passes
 * on, so the screen makes no request of its own. Neither button decides anything here: both hand
 * the applicant's ids to the next screen, which sends the decision.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import { auditTimeFormat } from '@/components/format/timeFormats'
import { useHeader } from '@/components/headers/useHeader'
import { LineHeng } from '@/components/Line'
import { Avatar } from '@/components/pictures/Avatar'
import { ImageViewer } from '@/components/pictures/ImageViewer'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { ScrollView } from '@/components/ScrollView'
import { GoneState } from '@/components/states/GoneState'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { numberParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { staffOnly } from './staffOnly'

/** One submitted credential, with its applicant. */
function CertificationDetail({ route: { params } }: ScreenProps<'CertificationDetail'>) {
  const name = textParam(params.name)
  // An absent picture becomes an empty string, so the image and the viewer both get a string.
  const picture = textParam(params.authPicture) ?? ''
  // Holds the address that has loaded rather than a boolean. If the param changes from picture A
  // to picture B, the stored A no longer matches, and the grey background returns until B has
  // loaded, with no reset needed.
  const [loadedPicture, setLoadedPicture] = useState<string>()
  // The fields both next screens need. The name is left out because they expect it under different
  // keys: name for the rejection, nickName for the approval.
  const applicant = { uid: params.uid, authId: numberParam(params.authId), authType: params.authType }
  // Pairs of label and value in display order. The label is also the React key below, so each must
  // be unique. An absent code leaves its value empty while the row stays.
  const facts = [
    ['注册时间', auditTimeFormat(params.regTime)],
    ['提审时间', auditTimeFormat(params.submitTime)],
    ['渠道码', textParam(params.source)],
    ['子渠道码', textParam(params.subSource)],
  ]

  useHeader({ background: Color.card })

  // A credential is identified by authId, so without a readable one there is nothing to decide on.
  // The check uses undefined, not falsiness, so an id of 0 would pass. It stands below useHeader
  // because hooks may not be skipped by an early return.
  if (applicant.authId === undefined) return <GoneState />
  // The bar is a sibling of the scroll view, not part of its content, so both buttons stay in view
  // however tall the picture is.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.person}>
          <Avatar imgUri={params.avatar} avatarSize="96px" />
          <View style={styles.personTexts}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text style={styles.mobile}>{textParam(params.mobile)}</Text>
          </View>
        </View>
        {facts.map(([label, value]) => (
          <View key={label} style={styles.fact}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
        <LineHeng style={styles.line} />
        <Touchable
          aria-label="认证凭证"
          activeOpacity={0.9}
          onPress={() => ImageViewer.show({ imageUrls: [picture], index: 0 })}
        >
          <Image
            source={picture}
            contentFit="contain"
            style={[styles.picture, loadedPicture !== picture && styles.loadingPicture]}
            onLoad={() => setLoadedPicture(picture)}
          />
        </Touchable>
      </ScrollView>
      <View style={styles.bar}>
        <BlockButton
          text="驳回"
          gColors={['#494949', '#333333']}
          btnCellStyle={styles.reject}
          btnTextStyle={styles.rejectText}
          onPress={() => NavigationService.navigate('CertificationReject', { ...applicant, name })}
        />
        <BlockButton
          text="通过认证"
          btnCellStyle={styles.approve}
          onPress={() => NavigationService.navigate('CertificationAgree', { ...applicant, nickName: name })}
        />
      </View>
    </View>
  )
}

export default staffOnly(CertificationDetail)

/**
 * The bar adds BOTTOM_INSET to its own padding to keep the buttons above the home indicator: with
 * an inset of 34 and px(24) equal to 12, the bottom padding is 46.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.card },
  content: { gap: '20px', padding: '30px' },
  person: { flexDirection: 'row', alignItems: 'center', gap: '24px', marginBottom: '16px' },
  personTexts: { flex: 1, gap: '6px' },
  name: { fontSize: '32px', fontWeight: '600', color: Color.defaultTextColor },
  mobile: { fontSize: '24px', color: Color.lightTextColor },
  fact: { flexDirection: 'row', alignItems: 'baseline', gap: '30px' },
  label: { fontSize: '24px', color: Color.black },
  value: { flex: 1, fontSize: '24px', textAlign: 'right', color: '#888888' },
  line: { marginVertical: '20px' },
  picture: { height: '654px', marginHorizontal: '18px' },
  loadingPicture: { backgroundColor: Color._999 },
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: '20px',
    paddingTop: '24px',
    paddingBottom: BOTTOM_INSET + px(24),
  },
  reject: { width: '173px' },
  rejectText: { color: Color._fff },
  approve: { width: '517px' },
})
