import { useMemo, useRef, useState, type ReactNode } from 'react'
import { Color } from '@/components/Color'
import { addPadForiPhoneX } from '@/components/notchPadding'
import { StyleSheet } from '@/components/StyleSheet'
import { FixedComponent, type LayerHandle, type LayerProps } from '@/overlays/FixedComponent'
import { Popup, type PopupHandle, type PopupProps } from './Popup'
import { SwitchPanel, type PanelFrame, type PanelPages } from './SwitchPanel'

interface SheetProps extends Pick<
  PopupProps,
  | 'style'
  | 'overlayStyle'
  | 'onOverlayPress'
  | 'enableKeyboardAvoid'
  | 'androidOpenKeyboardAvoid'
  | 'keyboardVerticalOffset'
> {
  /** Whether a press on the overlay closes the panel. */
  enableOverlayClose?: boolean
}

interface Props extends SheetProps, LayerProps {
  pages(frame: PanelFrame): ReactNode
}

function Sheet({ pages, enableOverlayClose = false, removeComponent, ...props }: Props) {
  const [isOpen, setIsOpen] = useState(true)
  const popup = useRef<PopupHandle>(null)
  const frame = useMemo(
    () => ({
      onClose: () => setIsOpen(false),
      hideToOutside: () => popup.current?.hideToOutside(),
      showFromOutside: () => popup.current?.showFromOutside(),
    }),
    [],
  )
  const height = StyleSheet.flatten(props.style)?.height

  return (
    <Popup
      {...props}
      ref={popup}
      modal
      style={[styles.box, props.style, typeof height === 'number' && { height: addPadForiPhoneX(height) }]}
      onOverlayPress={() => {
        props.onOverlayPress?.()
        if (enableOverlayClose) frame.onClose()
      }}
      onBackPress={frame.onClose}
      onHidden={removeComponent}
    >
      {isOpen && <Content pages={pages} frame={frame} />}
    </Popup>
  )
}

const Content = ({ pages, frame }: Pick<Props, 'pages'> & { frame: PanelFrame }) => pages(frame)

const layer = FixedComponent(Sheet)

type PanelProps<Pages, Start extends keyof Pages> = PanelPages<Pages, Start> & SheetProps

/** A layer has one props type, so the pages are passed as a render function, which keeps their own types. */
function sheetOf<Pages, Start extends keyof Pages>(props: PanelProps<Pages, Start>) {
  const { routes, initRouteName, initRouteParams, headerStyle, pageStyle, ...sheet } = props
  const pages = { routes, initRouteName, initRouteParams, headerStyle, pageStyle }
  return { ...sheet, pages: (frame: PanelFrame) => <SwitchPanel<Pages, Start> {...pages} {...frame} /> }
}

/**
 * A bottom sheet with pages of its own. It returns no result: a caller that waits for one hands the first page a
 * callback. A `height` in `style` grows by the room for the home indicator.
 *
 * @example
 * function Pay({ nav }: PanelPageProps<{ orderId: number }, { Coupons: CouponsParams }>) {…}
 * Pay.navOptions = { title: '支付' }
 * PopupPanel.show({ routes: { Pay, Coupons }, initRouteName: 'Pay', initRouteParams: { orderId }, style })
 */
export const PopupPanel = {
  show: <Pages, Start extends keyof Pages = keyof Pages>(props: PanelProps<Pages, Start>) => layer.show(sheetOf(props)),
  update: <Pages, Start extends keyof Pages = keyof Pages>(
    handle: LayerHandle | null | undefined,
    props: PanelProps<Pages, Start>,
  ) => layer.update(handle, sheetOf(props)),
  hide: layer.hide,
  clear: layer.clear,
  get size() {
    return layer.size
  },
}

const styles = StyleSheet.create({
  box: { backgroundColor: Color.card },
})
