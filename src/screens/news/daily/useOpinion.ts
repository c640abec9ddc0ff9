import { useState } from 'react'
import type { Id } from '@/api/answers/common'
import { NavigationService } from '@/navigation/NavigationService'
import { textOf, type Message } from '@/platform/webPage'
import { useStore } from '@/store/hooks'

export interface Opinion {
  readonly userOpinion: string
  /** The adviser has saved an opinion, if only an empty one. */
  readonly isSetOpinion: boolean
}

const noOpinion: Opinion = { userOpinion: '', isSetOpinion: false }

/** The adviser's opinion on a morning paper or a market review, as last reported by its page or saved in the editor. */
export function useOpinion(articleId: Id) {
  const uid = useStore((state) => state.user.uid)
  const [saved, setSaved] = useState({ ...noOpinion, uid })
  // Until the page has loaded for another user, it has reported only the last one's.
  const opinion: Opinion = saved.uid === uid ? saved : noOpinion

  return {
    opinion,
    saveUserOpinion({ txt, isSetOpinion }: Message) {
      setSaved({ userOpinion: textOf(txt) ?? '', isSetOpinion: Boolean(isSetOpinion), uid })
    },
    editOpinion: () =>
      NavigationService.push('AddOpinion', {
        articleId,
        txt: opinion.userOpinion,
        isReview: true,
        callback: (userOpinion) => setSaved({ userOpinion, isSetOpinion: true, uid }),
      }),
  }
}
