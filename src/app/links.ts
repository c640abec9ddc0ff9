import { execApi, mainApi, unseen } from '@/api/client'
import { NavigationService } from '@/navigation/NavigationService'
import { handleOpenURL } from '@/navigation/openLink'
import { getInitialLink, onLink } from '@/platform/linking'
import { quietly } from '@/platform/quietly'

export function reportPush(timedId: unknown, isWarmBoot: boolean) {
  if (timedId) execApi(mainApi.push.push_report, { params: { timedId, isWarmBoot }, ...unseen })
}

async function handleLinking(url: unknown) {
  await NavigationService.onMainReady()
  if (!url || typeof url !== 'string') return
  NavigationService.emitPushReady()
  reportPush(handleOpenURL({ url }), true)
}

export function watchLinks() {
  quietly(async () => handleLinking(await getInitialLink()))
  return onLink(handleLinking)
}
