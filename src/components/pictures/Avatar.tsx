/*
 * Draws a round picture in a square box with up to two badges in the same corner. The link is the
 * person's own, resized, or else the one from the settings, and the bundled picture stands in when
 * there is no link or it has failed. The role badge depends both on the `type` passed in and on
 * the signed-in user's roles in the store.
 */
import { Image } from 'expo-image'
import { memo, useState } from 'react'
import { View } from 'react-native'
import defaultPicture from '@/assets/my/LcsDefault.png'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import Icon from '@/components/icons/Icon'
import type { IconName } from '@/components/icons/registry'
import { StyleSheet, toUnits, type Length } from '@/components/StyleSheet'
import { settings } from '@/settings'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'

export const MASTER = 'MASTER'
export const ORGANIZATION = 'INSTITUTE'
export const LCS = 'LCS'
export const AR = 'ar'

interface Props {
  imgUri?: string | null
  avatarSize?: Length
  borderWidth?: Length
  borderColor?: string
  /** The person's kind of role. Only `AR` has a badge, and not everybody sees it. */
  type?: string | null
  /** A badge in place of the role's. */
  identityType?: IconName | ''
  /** One more badge, beneath the other. */
  tagIcon?: IconName | ''
  tagSize?: Length
}

/** A person's round picture. Without one, or when it does not load, the default picture. */
export const Avatar = memo(function Avatar({ imgUri, avatarSize, tagSize = '28px', ...props }: Props) {
  const { borderWidth = 0, borderColor = Color._999 } = props
  const showsAr = useStore(({ user }) => props.type === AR && seesRoles(rowsOf(user.roleList)))
  // Holds the link that failed rather than a flag, so a new `imgUri` is tried at once without any
  // reset.
  const [brokenLink, setBrokenLink] = useState('')

  // A plain number is needed here because the radius is half of it. The 120px fallback applies to
  // the layout only: `sized` gets the original `avatarSize`.
  const size = toUnits(avatarSize ?? '120px')
  const link = imgUri && typeof imgUri === 'string' ? sized(imgUri, avatarSize) : settings.defaultAvatarUrl
  const badgeSize = { width: tagSize, height: tagSize }

  return (
    <View style={{ width: size, height: size }}>
      <Image
        source={link && link !== brokenLink ? link : defaultPicture}
        recyclingKey={link}
        style={[styles.picture, { borderRadius: size / 2, borderWidth: toUnits(borderWidth), borderColor }]}
        onError={() => setBrokenLink(link)}
      />
      <Icon name={props.tagIcon} size={badgeSize} style={styles.badge} />
      <Icon name={props.identityType || (showsAr ? 'ar' : '')} size={badgeSize} style={styles.badge} />
    </View>
  )
})

/**
 * An empty list or `['RM']` gives false. `['RM', 'AR_FUND']` passes by its length, and a single
 * role other than `RM` passes by the second test.
 */
const seesRoles = (roleList: readonly string[]) => roleList.length > 1 || roleList.some((role) => role !== 'RM')

/**
 * `parseInt` drops the unit, so '168px' asks for 336 pixels. A missing size counts as 0 and is
 * raised to 100, which asks for 200. A link with a query stays untouched, as it may already carry
 * parameters of its own.
 */
function sized(link: string, size: Length = 0) {
  return link.includes('?') ? link : resizeImgUrl(link, 2 * Math.max(parseInt(String(size)), 100))
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%', backgroundColor: '#E5E5E5' },
  badge: { position: 'absolute', right: 0, bottom: 0 },
})
