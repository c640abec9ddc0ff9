import type { ComponentType } from 'react'
import type { ScreenOptions } from './routes'

/** Screens for developers. Only the browser preview has any. */
export const previewScreens: Record<string, ScreenOptions & { load: () => Promise<{ default: ComponentType }> }> = {}
