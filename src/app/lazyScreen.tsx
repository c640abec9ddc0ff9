import { useEffect, useState, type ComponentType } from 'react'
import { ErrorState } from '@/components/states/ErrorState'
import { Boundary } from '@/overlays/Boundary'

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>

/**
 * A screen whose file is loaded when it first opens. One that fails to load, or to draw, offers another try.
 * React's `lazy` would remember a failure for good, and hold every first opening back for 300 ms.
 */
export function lazyScreen<Props extends object>(load: Load<Props>) {
  let loaded: { Screen: ComponentType<Props> } | undefined

  const preload = async () => (loaded ??= { Screen: (await load()).default })

  function LazyScreen(props: Props) {
    const [file, setFile] = useState(loaded)
    const [hasFailed, setFailed] = useState(false)

    useEffect(() => {
      if (!hasFailed) preload().then(setFile, () => setFailed(true))
    }, [hasFailed])

    if (hasFailed) return <ErrorState showBack onRetry={() => setFailed(false)} />
    return <Boundary onError={() => setFailed(true)}>{file && <file.Screen {...props} />}</Boundary>
  }

  return Object.assign(LazyScreen, { preload })
}
