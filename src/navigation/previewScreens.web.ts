/*
 * Gives the browser preview its one developer screen, loaded on demand.
 */
import type * as Phone from './previewScreens'

export const previewScreens: typeof Phone.previewScreens = {
  Kit: { load: () => import('@/screens/kit/Kit'), header: '组件库' },
}
