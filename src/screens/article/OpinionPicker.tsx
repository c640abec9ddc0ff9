/*
 * Offers suggested opinions in a popup with a carousel, to take one as it is, to edit it or to
 * write an own one. The carousel's position is held in state and tells both the dots and the
 * accept button which suggestion is meant. Accepting saves the text through the store, while
 * editing and writing pass on to the AddOpinion screen and save nothing here.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import type { Id } from '@/api/answers/common'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { Avatar } from '@/components/pictures/Avatar'
import { SnapCarousel } from '@/components/pictures/SnapCarousel'
import { Popup, type PopupHandle } from '@/components/popups/Popup'
import { BOTTOM_INSET } from '@/components/screenMetrics'
import { px, slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { FixedComponent, type LayerProps } from '@/overlays/FixedComponent'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { ownAvatar } from './ownCard'

interface Props extends LayerProps {
  articleId: Id
  /**
   * Should hold at least one entry, which addOrEdit checks before it opens the picker. With an
   * empty list, accepting would save an empty text, and that is how an opinion gets deleted.
   */
  opinionList: readonly string[]
}

function Picker({ articleId, opinionList, removeComponent }: Props) {
  const avatar = useStore(ownAvatar)
  const dispatch = useDispatch()
  const popup = useRef<PopupHandle>(null)
  // A zero-based position in opinionList, moved when the carousel snaps to a card.
  const [current, setCurrent] = useState(0)

  // Leaves the removal of the layer to the popup's hide, as its callback, instead of removing it
  // straight away.
  const close = () => popup.current?.hide(removeComponent)

  // With a text the editor starts from that suggestion, without one it starts empty. The layer is
  // removed directly and not through close, so it does not linger over the screen that was just
  // pushed.
  function write(txt?: string) {
    NavigationService.push('AddOpinion', { articleId, txt })
    removeComponent()
  }

  // Does not wait for the save: the popup starts to close and the action is dispatched right
  // after.
  function accept() {
    close()
    // The fallback covers a position outside the list, which the index access would answer with
    // undefined.
    dispatch(Actions.article.saveUserOpinion(articleId, opinionList[current] ?? '', false))
  }

  // The header's link calls write inside an arrow function, because passing write itself would
  // hand it the press event as the text.
  return (
    <Popup modal ref={popup} aria-label="添加观点" style={styles.panel} onOverlayPress={close}>
      <View style={styles.header}>
        <View style={styles.heading}>
          <Avatar imgUri={avatar} avatarSize="42px" />
          <Text style={styles.title}>添加观点</Text>
        </View>
        <Touchable aria-label="关闭" hitSlop={hitSlop} onPress={close}>
          <Icon name="close" size="small" fill={Color._000_45} />
        </Touchable>
        <Touchable hitSlop={hitSlop} onPress={() => write()}>
          <Text style={styles.own}>自创观点</Text>
        </Touchable>
      </View>
      <SnapCarousel index={current} itemWidth={px(620)} inactiveOpacity={0.4} onSnap={setCurrent}>
        {opinionList.map((opinion, index) => (
          <View key={index} style={styles.card}>
            <Text style={styles.suggestion}>{opinion}</Text>
            <Touchable hitSlop={hitSlop} style={styles.edit} onPress={() => write(opinion)}>
              <Icon name="edit" size="tiny" fill={brown} />
              <Text style={styles.suggestion}>修改</Text>
            </Touchable>
          </View>
        ))}
      </SnapCarousel>
      <View style={styles.dots}>
        {opinionList.map((_, index) => (
          <View key={index} style={[styles.dot, index === current && styles.currentDot]} />
        ))}
      </View>
      <ThemeButton text="添加到页面" buttonWrapStyle={styles.accept} onPress={accept} />
    </Popup>
  )
}

/** The editors' suggestions for an opinion, to take as they are or to edit. */
export const OpinionPicker = FixedComponent(Picker)

/**
 * One shared value for the small touch targets, made once instead of on each render.
 */
const hitSlop = slop(28)
const brown = '#7A5A2E'

/**
 * The heading covers the whole header, so the title stays centred however wide the buttons at the
 * sides are. It has to come first in the markup: the close button and the link are then drawn
 * above it and still receive their presses.
 */
const styles = StyleSheet.create({
  panel: {
    paddingBottom: BOTTOM_INSET,
    borderTopLeftRadius: '24px',
    borderTopRightRadius: '24px',
    backgroundColor: Color.card,
  },
  header: {
    height: '120px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '30px',
  },
  heading: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: '12px',
  },
  title: { fontSize: '32px', fontWeight: '600', color: Color.defaultTextColor },
  own: { fontSize: '28px', color: Color.themeColor },
  card: {
    flexGrow: 1,
    minHeight: '300px',
    justifyContent: 'space-between',
    gap: '20px',
    marginHorizontal: '12px',
    padding: '36px',
    borderRadius: '20px',
    backgroundColor: '#FFF3E4',
  },
  suggestion: { fontSize: '26px', lineHeight: '40px', color: brown },
  edit: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: '8px' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: '12px', marginTop: '28px' },
  dot: { width: '10px', height: '10px', borderRadius: '5px', backgroundColor: Color._ddd },
  currentDot: { backgroundColor: Color.brand },
  accept: { marginVertical: '32px', marginHorizontal: '30px' },
})
