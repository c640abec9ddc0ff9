import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Path, Svg } from '@/platform/svg'

const FRAME_MS = 500
const WAVES = ['M6.5 12h.1', 'M10 7.5a6.4 6.4 0 0 1 0 9', 'M14 3.8a11.6 11.6 0 0 1 0 16.4']
const PAUSE = 'M8.5 6v12M15.5 6v12'

interface Props {
  state: 'idle' | 'running' | 'paused'
  /** In device units. */
  size: number
  color: string
}

/** The sign of a voice message: three waves, which build up one by one while it plays. */
export function SoundWaves({ state, size, color }: Props) {
  return (
    <View>
      <Svg
        width={size}
        height={size}
        viewBox="0 0 24 24"
        stroke={color}
        strokeWidth={2.6}
        strokeLinecap="round"
        fill="none"
      >
        {state === 'running' ? <MovingWaves /> : <Path d={state === 'paused' ? PAUSE : WAVES.join('')} />}
      </Svg>
    </View>
  )
}

function MovingWaves() {
  const [frame, setFrame] = useState(0)

  useEffect(() => {
    const timer = setInterval(() => setFrame((last) => (last + 1) % WAVES.length), FRAME_MS)
    return () => clearInterval(timer)
  }, [])

  return WAVES.map((wave, index) => <Path key={wave} d={wave} opacity={index <= frame ? 1 : 0.25} />)
}
