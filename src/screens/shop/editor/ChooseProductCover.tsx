/*
 * Lets the adviser pick a cover from tabs by product type and hands it to the caller's
 * `onSuccess`. Covers are requested for the tab in view and read back from the store by type id.
 * The page being looked at is kept apart from the page that the chosen cover belongs to, so
 * browsing the tabs does not change the choice. Confirming reports the cover and then closes the
 * panel.
 */
import { Image } from 'expo-image'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import type { Cover } from '@/api/answers/shop'
import { ThemeButton } from '@/components/buttons/ThemeButton'
import { Color } from '@/components/Color'
import Icon from '@/components/icons/Icon'
import { BaseListComponent } from '@/components/lists/BaseListComponent'
import { PopupPanel } from '@/components/popups/PopupPanel'
import type { PanelPageProps } from '@/components/popups/SwitchPanel'
import { BOTTOM_INSET, deviceHeight } from '@/components/screenMetrics'
import { StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { ShopTypeTabView, type ShopTab } from '@/features/products/ShopTypeTabView'
import { Toast } from '@/overlays/Toast'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { entry } from '@/store/slice'

const TAB_PAUSE_MS = 100

interface Params {
  productName: string
  onSuccess(cover: string): void
}

/** Opens the platform's covers, on the tab of the type that is being edited. */
export function showCoverLibrary(params: Params) {
  PopupPanel.show({ routes: { ChooseProductCover }, initRouteParams: params, style: { height: deviceHeight * 0.8 } })
}

function ChooseProductCover({ nav }: PanelPageProps<Params>) {
  const { productName, onSuccess } = nav.params
  const types = useStore((state) => state.shop.allTypeList)
  const coverMap = useStore((state) => state.shop.coverMap)
  // The stored index may be missing or negative; both give page 0.
  const initialPage = useStore((state) => Math.max(0, state.shop.selectProductConfig?.index ?? 0))
  const dispatch = useDispatch()
  const [currentPage, setCurrentPage] = useState(initialPage)
  const [tapped, setTapped] = useState<{ page: number; cover: string }>()
  const isFirstFetch = useRef(true)

  const coversOf = (page: number) => entry(coverMap, types[page]?.typeId ?? '')
  // Before the first tap, the first cover of the initial page counts as chosen. It is worked out
  // on each render, so it fills in once that list has loaded.
  const chosen = tapped ?? { page: initialPage, cover: coversOf(initialPage)?.list?.[0]?.cover }
  const currentTypeId = types[currentPage]?.typeId

  // After a pause, so that a swipe through the tabs does not load every one that it passes.
  useEffect(() => {
    // Without a type there is nothing to ask for; the effect runs again once the tab has a type
    // id.
    if (currentTypeId === undefined) return
    // The flag is read into the request now, because the ref is already false when the timer
    // fires.
    const request = { typeId: currentTypeId, productName, isFirstFetch: isFirstFetch.current }
    // The first request goes out without the pause. Later, moving from tab 1 through 2 to 3 within
    // 100 ms clears the timer of tab 2, so just tab 3 is loaded.
    const timer = setTimeout(
      () => dispatch(Actions.shop.fetchCoverList(request)),
      request.isFirstFetch ? 0 : TAB_PAUSE_MS,
    )
    isFirstFetch.current = false
    return () => clearTimeout(timer)
  }, [dispatch, currentTypeId, productName])

  function confirm() {
    // Reached when nothing has been tapped and the initial page has no cover to offer.
    if (!chosen.cover) return void Toast.show({ message: '请选择一张封面图' })
    onSuccess(chosen.cover)
    nav.close()
  }

  // The effect above loads the covers, so the list's own automatic loading is off. A tile is
  // marked by page and cover together, so a picture that occurs under two types is marked in one
  // tab.
  const renderCovers = ({ typeId }: ShopTab, page: number) => (
    <BaseListComponent<Cover>
      dataList={coversOf(page)?.list}
      paging={coversOf(page)}
      autoLoad={false}
      fetchData={() => dispatch(Actions.shop.fetchCoverList({ typeId, productName }))}
      numColumns={2}
      keyExtractor={({ coverId }) => String(coverId)}
      renderItem={({ item: { cover }, index }) => (
        <Tile
          cover={cover}
          label={`封面${index + 1}`}
          isChosen={chosen.page === page && chosen.cover === cover}
          onPress={() => setTapped({ page, cover })}
        />
      )}
      contentContainerStyle={styles.list}
      ListFooterComponent={null}
    />
  )

  return (
    <View style={styles.page}>
      <ShopTypeTabView
        typeList={types}
        selectedTab={currentPage}
        onChangeTab={setCurrentPage}
        renderPageView={renderCovers}
      />
      <ThemeButton text="确定" buttonWrapStyle={styles.button} onPress={confirm} />
    </View>
  )
}

ChooseProductCover.navOptions = { title: '选择产品封面' }

interface TileProps {
  cover: string
  label: string
  isChosen: boolean
  onPress(): void
}

/**
 * The frame and the check mark come after the image, so they are drawn over it.
 */
function Tile({ cover, label, isChosen, onPress }: TileProps) {
  return (
    <Touchable
      role="radio"
      aria-label={label}
      aria-checked={isChosen}
      activeOpacity={0.8}
      style={styles.tile}
      onPress={onPress}
    >
      <Image source={cover} style={StyleSheet.absoluteFill} />
      {isChosen && <View style={styles.border} />}
      {isChosen && <Icon name="shop_checkAddProduct" size="medium" style={styles.check} />}
    </Touchable>
  )
}

/**
 * Two tiles with their margins take 2 × (334 + 22) = 712px, and the list's padding of 2 × 19
 * brings the row to 750px.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingHorizontal: '19px' },
  tile: {
    width: '334px',
    aspectRatio: 1.781,
    margin: '11px',
    borderRadius: '8px',
    backgroundColor: Color._eee,
    overflow: 'hidden',
  },
  border: { ...StyleSheet.absoluteFill, borderWidth: '4px', borderRadius: '8px', borderColor: Color.brand },
  check: { position: 'absolute', top: 0, right: 0 },
  button: { marginTop: '20px', marginBottom: BOTTOM_INSET || '24px' },
})
