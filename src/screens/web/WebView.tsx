import { useEffect } from 'react'
import { flagParam, textParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import { lockToPortrait, unlockOrientations } from '@/platform/lifecycle'
import { BridgedPage } from './BridgedPage'

/** Opens a web link. */
export default function WebView({ route: { params } }: ScreenProps<'WebView'>) {
  const uri = textParam(params.source?.uri)
  const canRotate = flagParam(params.unlockOrientations)

  useEffect(() => {
    if (canRotate) unlockOrientations()
    return lockToPortrait
  }, [canRotate])

  // A link can bring the open screen another address: nothing that the last page has set up stays.
  return <BridgedPage key={uri} uri={uri} headerProps={params.headerProps} />
}
