import { Image } from 'expo-image'
import { memo, useState } from 'react'
import { View } from 'react-native'
import type { Prize } from '@/api/answers/welfare'
import { callApiBase, execApi, mainApi } from '@/api/client'
import { askToSignIn } from '@/api/feedback'
import { isKickedOut } from '@/api/refusal'
import background from '@/assets/activity/lottery/background.png'
import drawButton from '@/assets/activity/lottery/drawButton.png'
import { Color } from '@/components/Color'
import { resizeImgUrl } from '@/components/format/imageLinks'
import { slop, StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'
import { timeout } from '@/platform/timing'
import { useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { showDrawResult } from './showDrawResult'

/** The ring positions of the grid's cells, row by row. They run clockwise around the button. */
const GRID = [1, 2, 3, 8, 'button', 4, 7, 6, 5] as const
const RING_SIZE = 8
const FULL_TURNS = 3

const START_DELAY_MS = 100
const STEP_MS = 60
const RESULT_DELAY_MS = 300

/** The draw that is under way. It goes on when the user leaves the lottery, and there is no other until it ends. */
let currentDraw: Promise<void> | undefined

interface Props {
  /** Only the first value counts: later, each draw loads the prizes anew. */
  prizes: readonly Prize[]
  /** The draws left today. */
  availableNumber: number
  /** The server has accepted a draw. */
  onDrawn(): void
  softRefreshData(): void
}

/** The daily draw: a ring of eight prizes around a button. */
export function LotteryCont({ availableNumber, onDrawn, softRefreshData, ...props }: Props) {
  const isSignedIn = useStore((state) => Boolean(state.user.uid))
  const [prizes, setPrizes] = useState(props.prizes)
  const [highlighted, setHighlighted] = useState<number>()

  async function spinTo(position: number) {
    await timeout(START_DELAY_MS)
    for (let step = 0; step < FULL_TURNS * RING_SIZE + position; step++) {
      await timeout(STEP_MS)
      setHighlighted((step % RING_SIZE) + 1)
    }
    await timeout(RESULT_DELAY_MS)
    setHighlighted(undefined)
  }

  // Runs to its end also after the page was left, so that the user still hears what was won.
  async function draw() {
    const page = await execApi(mainApi.act.lucky_draw_page, { showLoading: false, showLogin: true })
    if (!page) return
    const freshPrizes = rowsOf(page.prizes)
    if (freshPrizes.length > 0) setPrizes(freshPrizes)

    const { data: body } = await callApiBase(mainApi.act.lucky_draw, { showLogin: true })
    if (isKickedOut(body?.code)) return
    if (body?.code !== 0) return void Toast.show({ message: body?.message || '网络不给力，请稍后重试' })
    onDrawn()

    const prize = freshPrizes.find(({ prizeId }) => prizeId === body.data?.prizeId)
    // The ring cannot show this prize, but the list of winnings will.
    if (!prize || !GRID.some((position) => position === prize.sort)) return softRefreshData()
    await spinTo(prize.sort)
    showDrawResult(prize, softRefreshData)
  }

  const drawOnce = () => (currentDraw ??= draw().finally(() => (currentDraw = undefined)))

  function renderCell(position: (typeof GRID)[number]) {
    if (position !== 'button') {
      const prize = prizes.find(({ sort }) => sort === position)
      return <PrizeCell key={position} prize={prize} isHighlighted={position === highlighted} />
    }
    return (
      <Touchable
        key={position}
        aria-label="抽奖"
        activeOpacity={0.8}
        throttleMs={isSignedIn ? 0 : 1000}
        onPress={isSignedIn ? drawOnce : askToSignIn}
      >
        <Image source={drawButton} style={styles.button} />
      </Touchable>
    )
  }

  return (
    <View style={styles.page}>
      <Image source={background} style={StyleSheet.absoluteFill} />
      <Text style={styles.chances}>
        今日还有<Text style={styles.count}> {availableNumber} </Text>次抽奖机会
      </Text>
      <View style={styles.grid}>{GRID.map(renderCell)}</View>
      <Touchable hitSlop={slop(24)} style={styles.rules} onPress={() => NavigationService.navigate('Rule')}>
        <Text style={styles.rulesText}>查看规则</Text>
      </Touchable>
    </View>
  )
}

const PrizeCell = memo(function PrizeCell({ prize, isHighlighted }: { prize?: Prize; isHighlighted: boolean }) {
  return (
    <View style={styles.cell}>
      <Image source={resizeImgUrl(prize?.prizeIcon, 160)} contentFit="contain" style={styles.icon} />
      <Text numberOfLines={1} style={styles.name}>
        {prize?.prizeName}
      </Text>
      {isHighlighted && <View testID={`highlight-${prize?.sort}`} style={styles.highlight} />}
    </View>
  )
})

const cellSize = { width: '184px', height: '184px' } as const

// The places fit the frame that the background picture draws.
const styles = StyleSheet.create({
  page: { height: '1382px', alignItems: 'center' },
  chances: { position: 'absolute', top: '334px', fontSize: '28px', lineHeight: '60px', color: Color._fff },
  count: { fontSize: '36px', fontWeight: 'bold', color: '#FFE58A' },
  grid: {
    position: 'absolute',
    top: '484px',
    width: '584px',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: '12px',
  },
  button: cellSize,
  cell: { ...cellSize, alignItems: 'center', borderRadius: '20px', backgroundColor: '#FFFAF0' },
  icon: { width: '160px', height: '160px' },
  name: { position: 'absolute', bottom: '16px', maxWidth: '172px', fontSize: '24px', color: '#7A3B1C' },
  highlight: {
    ...StyleSheet.absoluteFill,
    borderWidth: '8px',
    borderRadius: '20px',
    borderColor: Color.brand,
    backgroundColor: Color._ffc900_25,
  },
  rules: { position: 'absolute', top: '1160px' },
  rulesText: { fontSize: '26px', textDecorationLine: 'underline', color: '#7A3B1C' },
})
