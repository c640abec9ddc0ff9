/*
 * Opens the panel for adding products and wires its four pages together. It starts at the choice
 * between platform and custom products; the options become that page's parameters, and the pages
 * hand them on as they navigate.
 */
import { PopupPanel } from '@/components/popups/PopupPanel'
import { deviceHeight } from '@/components/screenMetrics'
import type { AddProductOptions, AddProductPages } from './addProductPages'
import { CustomTypeSelect } from './CustomTypeSelect'
import { PlatformProductPicker } from './PlatformProductPicker'
import { PlatformSelect } from './PlatformSelect'
import { ProductRecommendList } from './ProductRecommendList'

/**
 * The panel takes four fifths of the device height, 640 of 800 for example.
 */
function show(options: AddProductOptions) {
  PopupPanel.show<AddProductPages, 'platformSelect'>({
    routes: {
      platformSelect: PlatformSelect,
      optimization: PlatformProductPicker,
      custom: CustomTypeSelect,
      productRecommendList: ProductRecommendList,
    },
    initRouteName: 'platformSelect',
    initRouteParams: options,
    enableOverlayClose: true,
    style: { height: deviceHeight * 0.8 },
  })
}

/** The panel through which an adviser adds platform products to the shop, or starts a custom one. */
export const AddShopProductPopup = { show }
