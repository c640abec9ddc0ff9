import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState, type ReactNode } from 'react'
import { Animated, View } from 'react-native'
import logo from '@/assets/qa/matchingLogo.png'
import { clamp } from '@/components/clamp'
import { Color } from '@/components/Color'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { pickAdvisers } from './matchingAdvisers'
import { useTimeline, type Timeline } from './useTimeline'

const DURATION = 3000

/** Where each adviser's picture and name come from, and when they set off. */
const flights = [
  { x: 60, y: 100, pictureStart: 0, nameStart: 0 },
  { x: -60, y: -100, pictureStart: 1000, nameStart: 1000 },
  { x: -60, y: 100, pictureStart: 2000, nameStart: 2000 },
  { x: 60, y: -100, pictureStart: 3000, nameStart: 300 },
]

/** Covers the top of the result for three seconds with a search among advisers. */
export function AdviserMatchingAnimation() {
  const [isVisible, setVisible] = useState(true)
  const [advisers] = useState(() => pickAdvisers(flights.length))
  const through = useTimeline(DURATION, () => setVisible(false))

  if (!isVisible) return null

  const opacity = through([0, 0], [500, 1], [1000, 1], [DURATION, 0])
  const slidingFrom = (offset: number) => ({ opacity, transform: [{ translateY: through([500, offset], [1000, 0]) }] })
  const turning = (turnsPerSecond: number) => ({
    transform: [
      {
        rotate: through([0, 0], [DURATION, (turnsPerSecond * DURATION) / 1000]).interpolate({
          inputRange: [0, 1],
          outputRange: ['0deg', '360deg'],
        }),
      },
    ],
  })
  // Round a square, a side in 500 ms.
  const drift = [
    { translateX: through([0, 0], [500, 10], [1000, 10], [1500, 0], [2000, 0], [2500, 10]) },
    { translateY: through([500, 0], [1000, 10], [1500, 10], [2000, 0], [2500, 0], [3000, 10]) },
  ]

  return (
    <LinearGradient colors={['#0043FF', '#1187FD']} style={styles.page}>
      <Animated.View aria-hidden style={[styles.stage, slidingFrom(-50)]}>
        <Animated.View style={[StyleSheet.absoluteFill, { transform: drift }]}>
          <View style={[styles.dot, styles.blurredDot]} />
          <View style={[styles.dot, styles.yellowDot]} />
          <View style={[styles.dot, styles.greenDot]} />
        </Animated.View>
        <View style={[styles.ring, styles.stillRing]} />
        <Animated.View style={[styles.ring, styles.innerRing, turning(1)]} />
        <Animated.View style={[styles.ring, styles.outerRing, turning(-1)]} />
        <View style={styles.disc}>
          <Image source={logo} style={styles.logo} />
        </View>
        {flights.map((flight, index) => (
          <Flying key={index} {...flight} start={flight.pictureStart} duration={1000} through={through}>
            <Image source={advisers[index]?.picture} style={styles.picture} />
          </Flying>
        ))}
        {flights.map((flight, index) => (
          <Flying key={index} {...flight} start={flight.nameStart} duration={1500} through={through}>
            <Text style={styles.name}>{advisers[index]?.name}</Text>
          </Flying>
        ))}
      </Animated.View>
      <Animated.View style={[styles.texts, slidingFrom(20)]}>
        <Progress />
        <Text style={styles.note}>请稍等不要离开，否则本次提问会失败</Text>
      </Animated.View>
    </LinearGradient>
  )
}

interface FlyingProps {
  x: number
  y: number
  start: number
  duration: number
  through: Timeline
  children: ReactNode
}

/** Shrinks into the centre while it appears, and then fades. */
function Flying({ x, y, start, duration, through, children }: FlyingProps) {
  const arrival = start + duration
  const opacity = through([start, 0], [arrival, 1], [arrival + 700, 0])
  const transform = [
    { translateX: through([start, x], [arrival, 0]) },
    { translateY: through([start, y], [arrival, 0]) },
    { scale: through([start, 2], [arrival, 1]) },
  ]
  return <Animated.View style={[styles.flying, { opacity, transform }]}>{children}</Animated.View>
}

/** Counts to 100 while the blocks slide in, in the second half of the first second. */
function Progress() {
  const [percent, setPercent] = useState(0)

  useEffect(() => {
    const start = Date.now() + 500
    const timer = setInterval(() => {
      const reached = clamp(Math.round((Date.now() - start) / 5), 0, 100)
      setPercent(reached)
      if (reached === 100) clearInterval(timer)
    }, 30)
    return () => clearInterval(timer)
  }, [])

  return <Text style={styles.progress}>正在匹配金牌理财师{percent}%</Text>
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const
const FAINT = 'rgba(255, 255, 255, 0.15)'

const styles = StyleSheet.create({
  page: { ...centred, ...StyleSheet.absoluteFill, zIndex: 1, height: '1003px', overflow: 'hidden' },
  stage: { ...centred, width: '620px', height: '620px' },
  ring: { position: 'absolute', borderWidth: '3px', borderRadius: '300px', borderColor: FAINT },
  stillRing: { width: '440px', height: '440px' },
  innerRing: { width: '510px', height: '510px', borderTopColor: Color._fff_85 },
  outerRing: { width: '590px', height: '590px', borderBottomColor: Color._fff_45 },
  disc: { ...centred, width: '380px', height: '380px', borderRadius: '190px', backgroundColor: FAINT },
  logo: { width: '302px', height: '302px' },
  dot: { position: 'absolute', width: '20px', height: '20px', borderRadius: '10px' },
  blurredDot: { top: '50px', left: '20px', backgroundColor: Color._fff_45, boxShadow: `0 0 8px 4px ${Color._fff_45}` },
  yellowDot: { top: '110px', right: '10px', backgroundColor: Color.brand },
  greenDot: { bottom: '50px', left: '70px', backgroundColor: '#5CE6A8' },
  flying: { position: 'absolute' },
  picture: { width: '100px', height: '100px', borderRadius: '50px', backgroundColor: '#E5E5E5' },
  name: { fontSize: '40px', color: Color._fff },
  texts: { alignItems: 'center', gap: '16px', marginTop: '30px' },
  progress: { fontSize: '36px', fontWeight: '600', color: Color._fff },
  note: { fontSize: '24px', color: Color._fff_85 },
})
