import { useRef, useState } from 'react'
import type { ViewInstance } from 'react-native'
import type { Id } from '@/api/answers/common'
import type { Activity } from '@/api/answers/receive'
import { askToSignIn, whileLoading } from '@/api/feedback'
import { OffScreen } from '@/components/pictures/OffScreen'
import { EContentType, getShareParams } from '@/features/share/shareConfig'
import { getShotUri } from '@/features/share/viewShots'
import { NavigationService } from '@/navigation/NavigationService'
import { createSignal, within } from '@/platform/timing'
import { Actions } from '@/store/actions'
import { dispatchAndWait } from '@/store/dispatchAndWait'
import { getStore } from '@/store/store'
import { ActivityPoster, POSTER_WIDTH, type PosterPictures } from './ActivityPoster'
import { ENTRY_PAGE, miniProgramLinks, type PreparedShare } from './activityShare'

/** A poster whose picture has not loaded by then is captured without it. */
const PICTURE_WAIT_MS = 5000

/** An activity's code is fetched once in a run of the app. */
async function getCode(id: Id, scene: string) {
  const storedCode = () => getStore()?.getState().weChat.aCode?.[id]
  if (!storedCode())
    await dispatchAndWait(Actions.weChat.getWxACode({ id, page: ENTRY_PAGE, scene, showLoading: false }))
  return storedCode()
}

/** Prepares the share of an activity. The screen renders `offScreenPoster`, where the poster is drawn and captured. */
export function useActivityShare() {
  const [poster, setPoster] = useState<PosterPictures & { onReady(): void }>()
  const posterView = useRef<ViewInstance>(null)

  async function capturePoster(pictures: PosterPictures) {
    const ready = createSignal()
    setPoster({ ...pictures, onReady: ready.emit })
    await within(PICTURE_WAIT_MS, ready.promise)
    const file = await getShotUri(posterView, {}, false)
    setPoster(undefined)
    return file
  }

  /** Gives nothing when the share must stop. The user has then been told, or asked to sign in. */
  async function prepareShare(activity: Activity) {
    const user = getStore()?.getState().user
    if (!user?.uid) return void askToSignIn()

    const isStillHere = NavigationService.rememberScreen()
    return whileLoading(true, async (): Promise<PreparedShare | undefined> => {
      const ids = await getShareParams({ contentId: activity.activityId, contentType: EContentType.activity })
      if (!ids) return
      const { path, scene } = miniProgramLinks(activity, user, ids)
      const aCode = await getCode(activity.activityId, scene)
      if (!aCode) return
      const posterFile = await capturePoster({ posterImg: activity.posterImg, aCode })
      // A link or a push may have led away meanwhile.
      if (isStillHere()) return { activity, path, aCode, posterFile }
    })
  }

  const offScreenPoster = poster && (
    <OffScreen ref={posterView} style={{ width: POSTER_WIDTH }}>
      <ActivityPoster {...poster} />
    </OffScreen>
  )
  return { prepareShare, offScreenPoster }
}
