/*
 * Draws the head of a picture that gets saved: an icon on a horizontal gradient, and under a
 * hairline the avatar and nickname of the user in the store. The caller passes nothing but `kind`,
 * which picks an entry of `themes`; name and avatar are read from the store here, so both
 * comparisons show the same person.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useStore } from '@/store/hooks'

/**
 * The keys are also the type of `kind`, so a further look needs just one more entry. `as const`
 * keeps the icon names literal and the colour pairs as tuples. `core` names the same colour twice,
 * which makes its gradient a flat surface.
 */
const themes = {
  table: { icon: 'product_saveContrast', colors: ['#28408E', '#3751A8'], text: Color._fff, line: Color._fff_45 },
  core: { icon: 'product_saveContrastCore', colors: ['#F9F9F9', '#F9F9F9'], text: Color._000_85, line: Color._000_12 },
} as const

/** The head of a saved comparison: its title, and the adviser who has made it. */
export function PictureBanner({ kind }: { kind: keyof typeof themes }) {
  const nickname = useStore((state) => state.user.nickname)
  const avatar = useStore((state) => state.user.avatar)
  const { icon, colors, text, line } = themes[kind]

  return (
    <LinearGradient colors={colors} start={[0, 0.5]} end={[1, 0.5]} style={styles.banner}>
      <Icon name={icon} size={{ width: '420px', height: '64px' }} />
      <View style={[styles.adviser, { borderColor: line }]}>
        <Avatar imgUri={avatar} avatarSize="88px" />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.name, { color: text }]}>
            {nickname}
          </Text>
          <Text style={[styles.subtitle, { color: text }]}>为您定制专属保障对比方案</Text>
        </View>
      </View>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', gap: '44px', paddingTop: '64px', paddingHorizontal: '40px' },
  adviser: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: '24px',
    paddingVertical: '32px',
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  texts: { flex: 1, gap: '6px' },
  name: { fontSize: '32px', fontWeight: 'bold' },
  subtitle: { fontSize: '24px', opacity: 0.7 },
})
