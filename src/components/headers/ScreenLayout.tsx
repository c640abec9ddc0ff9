import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { StyleSheet } from '@/components/StyleSheet'
import type { ScreenOptions } from '@/navigation/routes'
import { Boundary } from '@/overlays/Boundary'
import { HeaderStatusBar, PageHeader } from './PageHeader'
import { SetHeaderContext, type HeaderOptions } from './useHeader'

interface Props extends Pick<ScreenOptions, 'header' | 'largeTitle'> {
  children: ReactNode
}

/**
 * Puts the header above a screen: the route table's, with what the screen sets by `useHeader`.
 * The options are state of this component, so a change re-renders the header alone, not the screen or the navigator.
 */
export function ScreenLayout({ header, largeTitle, children }: Props) {
  const [options, setOptions] = useState<HeaderOptions>()
  const [hasFailed, setFailed] = useState(false)
  const fixedTitle = header || ''

  function renderHeader() {
    if (!options && header === false) return null
    if (options?.hidden) return <HeaderStatusBar barStyle={options.barStyle} />
    // The back arrow must still show after an exception in one of the screen's header elements.
    if (hasFailed) return <PageHeader title={fixedTitle} largeTitle={largeTitle} />
    return (
      <Boundary onError={() => setFailed(true)}>
        <PageHeader {...options} title={options?.title ?? fixedTitle} largeTitle={largeTitle} />
      </Boundary>
    )
  }

  return (
    <>
      {renderHeader()}
      <View style={styles.content}>
        <SetHeaderContext value={setOptions}>{children}</SetHeaderContext>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  content: { flex: 1 },
})
