/*
 * Renders a horizontally scrolling strip of adviser cards under a heading. The advisers come in as
 * a prop, while the follower count on each card is read from the store by the adviser's `uid`, so
 * a count that changes there shows up without new props. An empty list draws nothing, not even the
 * heading.
 */
import { View } from 'react-native'
import type { FeedAdviser } from '@/api/answers/home'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { ScrollView } from '@/components/ScrollView'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useStore } from '@/store/hooks'

/** The advisers whom the feed recommends at its end. */
export function Recommends({ advisers }: { advisers: readonly FeedAdviser[] }) {
  // Subscribes to the whole `followObject` map once, because a hook may not be called for each
  // card inside the `map` below. It also has to stand before the early return, since hooks must
  // run in the same order on each render, with or without advisers. An adviser without an entry in
  // the map is shown with 0 followers.
  const followObject = useStore((state) => state.followObject)
  if (advisers.length === 0) return null

  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <Icon name="home_focus" size="medium" />
        <Text role="heading" style={styles.heading}>
          推荐关注
        </Text>
      </View>
      <ScrollView horizontal contentContainerStyle={styles.cards}>
        {advisers.map(({ uid, avatar, type, name, description }) => (
          <View key={uid} style={styles.card}>
            <Avatar imgUri={avatar} type={type} avatarSize="120px" tagSize="28px" />
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text numberOfLines={1} style={styles.description}>
              {description}
            </Text>
            <Text style={styles.fans}>关注粉丝数 {followObject[uid]?.fansCount ?? 0}</Text>
          </View>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { marginTop: '30px', paddingBottom: '70px', backgroundColor: '#FDFDFD' },
  header: { flexDirection: 'row', alignItems: 'center', gap: '16px', padding: '30px' },
  heading: { fontSize: '36px', fontWeight: '700', color: Color.defaultTextColor },
  cards: { gap: '30px', paddingHorizontal: '30px' },
  card: {
    width: '420px',
    height: '492px',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '30px',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: '24px',
    borderColor: Color.divider,
    backgroundColor: Color.card,
  },
  name: { marginTop: '30px', fontSize: '32px', fontWeight: '700', color: Color.defaultTextColor },
  description: { height: '34px', marginTop: '16px', fontSize: '24px', color: Color.descTextColor },
  fans: { marginTop: '40px', fontSize: '24px', color: Color.lightTextColor },
})
