import { useState } from 'react'
import type { Id } from '@/api/answers/common'
import { NavigationService } from '@/navigation/NavigationService'
import { textOf, type Message } from '@/platform/webPage'

export interface Opinion {
  readonly userOpinion: string
  /** The adviser has saved an opinion, if only an empty one. */
  readonly isSetOpinion: boolean
}

/** The adviser's opinion on a morning paper or a market review, as its page has last reported it. */
export function useOpinion(articleId: Id) {
  const [opinion, setOpinion] = useState<Opinion>({ userOpinion: '', isSetOpinion: false })

  return {
    opinion,
    saveUserOpinion({ txt, isSetOpinion }: Message) {
      setOpinion({ userOpinion: textOf(txt) ?? '', isSetOpinion: Boolean(isSetOpinion) })
    },
    editOpinion: () =>
      NavigationService.navigate('AddOpinion', { articleId, txt: opinion.userOpinion, isReview: true }),
  }
}
