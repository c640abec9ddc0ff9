/*
 * Shows the sheet that explains a two-person group buy and leads on to the poster for inviting a
 * friend. The open place and the button at the bottom do the same thing: they close the sheet and
 * open the poster with the course, its group picture and the current user. Closing happens in two
 * stages, first the contents and then the layer itself, so that the popup can finish hiding.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import titlePicture from '@/assets/course/imgCollege1.png'
import openPlacePicture from '@/assets/course/imgCollegeAdd.png'
import { BlockButton } from '@/components/buttons/BlockButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { Popup } from '@/components/popups/Popup'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { useStore } from '@/store/hooks'
import { openGroupPoster } from './groupPoster'

/**
 * Also used by the group button of the buy bar, so that the button and the sheet it opens match.
 */
export const GROUP_COLORS = ['#FF6400', '#EE5D00'] as const

interface Props extends LayerProps {
  courseId: number
  /**
   * May be missing. It is not shown here, only passed on to the poster, which copes without a
   * picture.
   */
  groupPic: string | undefined
}

function GroupInvitation({ courseId, groupPic, removeComponent }: Props) {
  // Read from the store instead of being passed in, so the name and avatar follow a change while
  // the sheet is open.
  const user = useStore((state) => state.user)
  // Taking the contents out of the popup is what makes it hide. The layer must stay until onHidden
  // calls removeComponent; removing it right away would cut the hiding short.
  const [isOpen, setIsOpen] = useState(true)
  const close = () => setIsOpen(false)

  // Nothing else takes the sheet away when the poster opens, so it has to be closed here.
  function invite() {
    close()
    openGroupPoster(courseId, groupPic, user)
  }

  return (
    <Popup
      modal
      aria-label="2人拼团免费"
      style={styles.sheet}
      overlayStyle={styles.overlay}
      onOverlayPress={close}
      onHidden={removeComponent}
    >
      {isOpen && (
        <>
          <Touchable aria-label="关闭" style={styles.close} onPress={close}>
            <Icon name="close" size="tiny" fill={Color.defaultTextColor} />
          </Touchable>
          <Image source={titlePicture} alt="邀请1位好友，免费领取课程" style={styles.title} />
          <View style={styles.members}>
            <View style={[styles.member, styles.self]}>
              <Avatar imgUri={user.avatar} avatarSize="120px" borderWidth="5px" borderColor={Color._fff} />
              <Text numberOfLines={1} style={styles.nickname}>
                {user.nickname}
              </Text>
            </View>
            <Touchable activeOpacity={0.8} style={[styles.member, styles.openPlace]} onPress={invite}>
              <Image source={openPlacePicture} style={styles.plus} />
              <View style={styles.pill}>
                <Text style={styles.pillText}>待邀请</Text>
              </View>
            </Touchable>
          </View>
          <BlockButton
            text="立即邀请"
            gColors={GROUP_COLORS}
            btnCellStyle={styles.button}
            btnTextStyle={styles.buttonText}
            onPress={invite}
          />
        </>
      )}
    </Popup>
  )
}

/** The sheet of a two-person group buy: the user, and the open place of the friend whom they invite. */
export const CollegeOverlay = FixedComponent(GroupInvitation)

/**
 * Sizes add up to the 750 pixels of the design: two places of 316 with a gap of 28 make 660, which
 * leaves 45 on either side, the same as the button's margins. The plus picture is 110 high with
 * margins of 5, matching the avatar's 120, and the pill's line height equals that of the nickname,
 * so both places line up. The bottom padding needs px() because it is added to a number.
 */
const styles = StyleSheet.create({
  overlay: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: { paddingBottom: BOTTOM_INSET + px(30), backgroundColor: Color.card },
  close: { width: '100px', height: '100px', justifyContent: 'center', paddingLeft: '30px' },
  title: { width: '547px', height: '120px', alignSelf: 'center' },
  members: { flexDirection: 'row', justifyContent: 'center', gap: '28px', marginVertical: '48px' },
  member: {
    width: '316px',
    height: '343px',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '28px',
    paddingHorizontal: '20px',
    borderRadius: '12px',
  },
  self: { backgroundColor: Color._f5f5f5 },
  nickname: { fontSize: '28px', lineHeight: '44px', color: Color.defaultTextColor },
  openPlace: { backgroundColor: '#FFF3EC' },
  plus: { width: '110px', height: '110px', marginVertical: '5px' },
  pill: { paddingHorizontal: '24px', borderRadius: '22px', backgroundColor: '#FFBD91' },
  pillText: { fontSize: '24px', lineHeight: '44px', color: Color._fff },
  button: { height: '96px', marginHorizontal: '45px' },
  buttonText: { color: '#FFEABD' },
})
