/*
 * Frames the sign-in screens with a status bar, an optional picture with its heading, a round exit
 * button and the caller's content below. It also reports to analytics when the screen is entered
 * and left, under a key made from the page name. What the exit button does is up to the caller.
 */
import { Image, type ImageProps } from 'expo-image'
import { useEffect, type ReactNode } from 'react'
import { StatusBar } from 'react-native'
import { EEventId, stats } from '@/api/analytics'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { ScrollView } from '@/components/ScrollView'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { isAndroidX, isIPhoneX } from '@/platform/deviceTraits'

interface Props {
  /** What analytics calls the page. */
  name: string
  /** The title is part of the picture. */
  heading?: { title: string; normal: ImageProps['source']; higher: ImageProps['source'] }
  /**
   * One value does three jobs: it picks the label, names the icon and selects the style of the
   * same name for the icon's size.
   */
  exit: 'close' | 'back'
  onExit(): void
  children: ReactNode
}

/** What the phone screen and the code screen have in common. */
export function SignInPage({ name, heading, exit, onExit, children }: Props) {
  // Phones with a notch get 48px more top padding, a picture 40px higher and the image drawn for
  // that height. The three belong together, or the content no longer lines up with the picture.
  const hasNotch = isIPhoneX() || isAndroidX()

  useEffect(() => {
    // The analytics reports expect the label with the radical "⼊" (U+2F0A) in it.
    stats(EEventId.Login, { [`${name}-visits`]: '进\u2F0A' })
    // The cleanup keeps the name it was created with, so a changed name would report leaving the
    // old page before entering the new one.
    return () => stats(EEventId.Login, { [`${name}-visits`]: '退出' })
  }, [name])

  // Scrolling is off, but 'handled' still matters: buttons react to the first tap while the
  // keyboard is open instead of that tap just closing it. The picture is positioned absolutely and
  // comes before the exit button, so the button is painted over it.
  return (
    <ScrollView
      scrollEnabled={false}
      keyboardShouldPersistTaps="handled"
      style={styles.page}
      contentContainerStyle={[styles.content, hasNotch && styles.lowerContent]}
    >
      <StatusBar hidden={false} barStyle="dark-content" />
      {heading && (
        <Image
          source={hasNotch ? heading.higher : heading.normal}
          style={[styles.picture, hasNotch && styles.higherPicture]}
        />
      )}
      <Touchable
        aria-label={exit === 'close' ? '关闭' : '返回'}
        hitSlop={slop(24)}
        style={styles.exit}
        onPress={onExit}
      >
        <Icon name={exit} size={styles[exit]} fill={Color._fff} />
      </Touchable>
      {heading && (
        <Text role="heading" aria-label={heading.title} style={styles.title}>
          {' '}
        </Text>
      )}
      {children}
    </ScrollView>
  )
}

/**
 * The close and back entries must keep the names of the exit values, since the icon size is looked
 * up by them.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Color.card },
  content: { flexGrow: 1, paddingTop: '70px' },
  lowerContent: { paddingTop: '118px' },
  picture: { position: 'absolute', top: 0, right: 0, left: 0, height: '362px' },
  higherPicture: { height: '402px' },
  exit: {
    width: '60px',
    height: '60px',
    marginLeft: '30px',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: '30px',
    backgroundColor: Color._000_20,
  },
  close: { width: '28px', height: '28px' },
  back: { width: '34px', height: '34px' },
  title: { height: '84px', marginTop: '100px', marginBottom: '12px', fontSize: '60px', fontWeight: 'bold' },
})
