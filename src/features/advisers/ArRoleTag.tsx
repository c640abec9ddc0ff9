import { Image } from 'expo-image'
import type { ImageStyle, StyleProp } from 'react-native'
import arTag from '@/assets/master/arTag.png'
import { StyleSheet } from '@/components/StyleSheet'
import type { RootState } from '@/slices'
import { getRole } from '@/slices/roles'
import { useStore } from '@/store/hooks'

/** Whether the signed-in user is an account or solution manager. These see cards in gold, with the role tag. */
export function selectIsAr({ user }: RootState) {
  const { isAR, isSR } = getRole(user.roleList)
  return isAR || isSR
}

/** The tag after a name. It follows the roles of the signed-in user, whoever's name it is. */
export function ArRoleTag({ style }: { style?: StyleProp<ImageStyle> }) {
  const isAr = useStore(selectIsAr)
  return isAr ? <Image source={arTag} alt="客户经理" style={[styles.tag, style]} /> : null
}

const styles = StyleSheet.create({
  tag: { width: '118px', height: '36px' },
})
