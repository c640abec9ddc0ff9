import { createContext, use, useLayoutEffect } from 'react'
import type { PageHeaderProps } from './PageHeader'

export interface HeaderOptions extends Omit<PageHeaderProps, 'largeTitle' | 'style'> {
  hidden?: boolean
}

export const SetHeaderContext = createContext<((options: HeaderOptions | undefined) => void) | undefined>(undefined)

/**
 * Sets what the route table cannot know about the screen's header: a title from data, buttons, colours. Call it once
 * in a screen, above any early return. Nothing needs memoising: the header follows every render, before it is painted.
 *
 *     useHeader({ title: course?.name, right: { title: '保存', disabled: !isChanged, onPress: save } })
 */
export function useHeader(options: HeaderOptions) {
  const setHeader = use(SetHeaderContext)
  if (!setHeader) throw new Error('useHeader works only in a screen of a stack')

  useLayoutEffect(() => {
    setHeader(options)
    return () => setHeader(undefined)
  })
}
