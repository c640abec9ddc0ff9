/*
 * Offers up to three ways to pass on a picture of a view that the caller supplies. On mount it
 * asks whether WeChat is installed and picks the buttons from the answer. A press captures the
 * view and hands the picture to WeChat, or leaves capture and saving to onSaveToCameraRoll. The
 * caller hears of a press through onChannelPress after the picture was saved or handed over, not
 * when it failed.
 */
import { useEffect, useState } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { usePress } from '@/components/buttons/usePress'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { deviceHeight, deviceWidth } from '@/components/screenMetrics'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { Toast } from '@/overlays/Toast'
import type { CaptureTarget } from '@/platform/capture'
import { isIPhoneX } from '@/platform/deviceTraits'
import { isWeChatInstalled } from '@/platform/WeChatAPI'
import { imageContent } from './ShareItem'
import { ShareService } from './ShareService'
import { getShotUri, onSaveToCameraRoll } from './viewShots'

/**
 * These ids are also what onChannelPress receives, so callers can compare with the constants.
 */
export const WX = 'wx'
export const TIMELINE = 'timeline'
export const SAVE = 'save'

/**
 * The Channel type is derived from these keys. A new entry becomes a valid channel but gets no
 * button until the effect below lists it too.
 */
const channelButtons = {
  [WX]: { icon: 'share_wx', text: '微信' },
  [TIMELINE]: { icon: 'share_timeline', text: '朋友圈' },
  [SAVE]: { icon: 'share_save', text: '保存' },
} as const

type Channel = keyof typeof channelButtons

/** In device units: what the screen leaves free for the panel. */
export const PANEL_HEIGHT = px(236) + (isIPhoneX() ? 22 : 0)

interface Props {
  /** Called at each press. */
  getViewShotRef(): CaptureTarget
  /** `false`: the picture has `shotImageSize`, not the view's own size. */
  showDefaultSize?: boolean
  /**
   * Strings must be bare numerals, since they go through Number: '200' gives 200, but '200px'
   * gives NaN.
   */
  shotImageSize?: { width: number | string; height: number | string }
  /** The view is not complete yet. */
  disabled?: boolean
  /** The picture has been saved, or is on its way to WeChat. */
  onChannelPress?(channel: Channel): void
  containerStyle?: StyleProp<ViewStyle>
  itemStyle?: StyleProp<ViewStyle>
  itemTxtStyle?: StyleProp<TextStyle>
}

/** The row at the bottom of a screen that sends a picture of a view to WeChat, or saves it to the album. */
export function ImageSharePanel({ getViewShotRef, showDefaultSize = true, disabled, onChannelPress, ...props }: Props) {
  // The device size steps in when showDefaultSize is false and no size was given. Otherwise these
  // values go unused.
  const { width, height } = props.shotImageSize ?? { width: deviceWidth, height: deviceHeight }
  // Empty until the WeChat check has answered, and the panel stays away that long. This avoids
  // showing buttons that would then disappear or move.
  const [channels, setChannels] = useState<readonly Channel[]>([])

  useEffect(() => {
    isWeChatInstalled().then((isInstalled) => setChannels(isInstalled ? [WX, TIMELINE, SAVE] : [SAVE]))
  }, [])

  const { press } = usePress(async (channel: Channel) => {
    // An empty object passes no size on, so the capture is not told to scale.
    const size = showDefaultSize ? {} : { width: Number(width), height: Number(height) }
    const report = () => onChannelPress?.(channel)
    // The report travels as the success callback, so a refused permission or a full album is not
    // reported as a save. The view is looked up at the press, because a ref is still empty while
    // rendering.
    if (channel === SAVE) return onSaveToCameraRoll(getViewShotRef(), { ...size, successCallback: report })

    const imageUrl = await getShotUri(getViewShotRef(), size)
    // A failed capture ends here, before anything is sent or reported.
    if (!imageUrl) return Toast.show({ message: '图片生成失败，请稍后再试' })
    const send = channel === WX ? ShareService.shareToWX : ShareService.shareToTimeline
    // Deliberately not awaited: WeChat may never answer, and the report and the button must not
    // depend on it.
    send(imageContent(imageUrl))
    report()
  })

  if (channels.length === 0) return null
  return (
    <View style={[styles.panel, channels.length === 1 && styles.single, props.containerStyle]}>
      {channels.map((channel) => (
        <Touchable
          key={channel}
          disabled={disabled}
          style={[styles.channel, disabled && styles.disabled, props.itemStyle]}
          onPress={() => press(channel)}
        >
          <Icon name={channelButtons[channel].icon} size={styles.icon} />
          <Text style={[styles.label, props.itemTxtStyle]}>{channelButtons[channel].text}</Text>
        </Touchable>
      ))}
    </View>
  )
}

/**
 * The panel is taken out of the layout, so a screen has to keep PANEL_HEIGHT free itself. The
 * single style exists because space-between would put a lone button at the left edge.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: PANEL_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '147px',
    backgroundColor: Color.card,
  },
  single: { justifyContent: 'center' },
  channel: { alignItems: 'center', gap: '12px' },
  disabled: { opacity: 0.4 },
  icon: { width: '96px', height: '96px' },
  label: { fontSize: '24px', color: Color.lightTextColor },
})
