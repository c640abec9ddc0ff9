import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useState, type ComponentType } from 'react'
import { ErrorState } from '@/components/states/ErrorState'
import { ErrorBoundary, RenderError } from './ErrorBoundary'

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>

/**
 * A screen whose file is loaded when it first opens. One that fails to load, or throws while rendering, offers a retry.
 * React's `lazy` would remember a failure for good, and hold every first opening back for 300 ms.
 */
export function lazyScreen<Props extends object>(load: Load<Props>) {
  let loaded: { Screen: ComponentType<Props> } | undefined

  const preload = async () => (loaded ??= { Screen: (await load()).default })

  function LazyScreen(props: Props) {
    const [file, setFile] = useState(loaded)
    const [hasLoadFailed, setLoadFailed] = useState(false)
    const showBack = useContext(NavigationContext)?.canGoBack() ?? true

    useEffect(() => {
      if (!hasLoadFailed) preload().then(setFile, () => setLoadFailed(true))
    }, [hasLoadFailed])

    if (hasLoadFailed) return <ErrorState noRequest showBack={showBack} onRetry={() => setLoadFailed(false)} />
    return (
      <ErrorBoundary fallback={(retry) => <RenderError showBack={showBack} onRetry={retry} />}>
        {file && <file.Screen {...props} />}
      </ErrorBoundary>
    )
  }

  return Object.assign(LazyScreen, { preload })
}
