/*
 * Draws the poster picture above a strip with a hint and the mini-program code, and tells its
 * owner when the pictures are settled. Each image clears its own flag on load or error, and the
 * effect reports once both flags are down. An owner that captures the view can wait for that
 * report.
 */
import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { px, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'

export interface PosterPictures {
  posterImg?: string
  /** The mini-program code, a JPEG in base64. */
  aCode: string
}

interface Props extends PosterPictures {
  /** In device units. */
  width?: number
  /** Each of its pictures has loaded or failed. */
  onReady?(): void
}

export const POSTER_WIDTH = px(560)

/** An activity's poster, with the code that leads to its mini program. */
export function ActivityPoster({ posterImg, aCode, width = POSTER_WIDTH, onReady }: Props) {
  // Without a poster picture there is nothing to wait for, so this starts as false and the code
  // alone decides.
  const [awaitsPoster, setAwaitsPoster] = useState(Boolean(posterImg))
  const [awaitsCode, setAwaitsCode] = useState(true)
  const isReady = !awaitsPoster && !awaitsCode

  // Reads the latest `onReady` without making it a dependency, so a parent that passes a new
  // function on each render does not cause a second report.
  const reportReady = useEffectEvent(() => onReady?.())
  useEffect(() => {
    if (isReady) reportReady()
  }, [isReady])

  // The picture's box keeps a 4:5 shape, so a width of 400 gives a height of 500. The strip's
  // height does not depend on `width`.
  return (
    <View style={[styles.poster, { width }]}>
      {Boolean(posterImg) && (
        <Image
          source={resizeImgUrl(posterImg, 750)}
          alt="活动海报"
          style={{ width, height: width * 1.25 }}
          onLoad={() => setAwaitsPoster(false)}
          onError={() => setAwaitsPoster(false)}
        />
      )}
      <View style={styles.strip}>
        <Text style={styles.hint}>扫一扫或长按小程序码， 立即参与</Text>
        <Image
          source={`data:image/jpeg;base64,${aCode}`}
          alt="小程序码"
          style={styles.code}
          onLoad={() => setAwaitsCode(false)}
          onError={() => setAwaitsCode(false)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  poster: { backgroundColor: Color.card },
  strip: {
    height: '182px',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: '44px',
  },
  hint: { maxWidth: '219px', fontSize: '21px', lineHeight: '30px', color: Color.lightTextColor },
  code: { width: '156px', height: '156px' },
})
