import { useState, type ComponentProps, type ReactNode } from 'react'
import { ErrorState } from '@/components/states/ErrorState'
import { Boundary } from '@/overlays/Boundary'

interface Props {
  children: ReactNode
  /** Shown after an exception in the children. `retry` mounts them again. */
  fallback(retry: () => void): ReactNode
}

export function ErrorBoundary({ children, fallback }: Props) {
  const [hasFailed, setFailed] = useState(false)
  if (hasFailed) return fallback(() => setFailed(false))
  return <Boundary onError={() => setFailed(true)}>{children}</Boundary>
}

/** The error state for an exception in our own code, for which the network is not to blame. */
export function RenderError(props: Pick<ComponentProps<typeof ErrorState>, 'onRetry' | 'showBack'>) {
  return <ErrorState noRequest icon="empty" text="页面出了点问题，请重试" {...props} />
}
