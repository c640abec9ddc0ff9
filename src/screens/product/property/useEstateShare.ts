import { useState } from 'react'
import type { Id } from '@/api/answers/common'
import { getH5Url } from '@/components/format/addresses'
import { cardOf } from '@/features/share/pageCard'
import { EContentType, ESubContentType, getShareParams } from '@/features/share/shareConfig'
import { ShareService } from '@/features/share/ShareService'
import { textOf, type Message } from '@/platform/webPage'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'

export const ESTATE_PAGE_PATH = '/pages/overseas/detail'

type ShareIds = Awaited<ReturnType<typeof getShareParams>>

/** Shares a property with the card that its page describes. Without share ids the link still leads to the property. */
export function useEstateShare(estateId: Id) {
  const invite = useStore((state) => state.user.invite)
  const userType = useStore((state) => state.user.userType)
  const dispatch = useDispatch()
  const [card, setCard] = useState<Message>()
  const [registration, setRegistration] = useState<{ ids: ShareIds; estateName?: string }>()

  async function setShare(option: Message) {
    setCard(option)
    const estate = {
      contentId: estateId,
      contentType: EContentType.product,
      subContentType: ESubContentType.subEstate,
    }
    // The page asks for it when it loads, not the user.
    const ids = await getShareParams(estate, { showLogin: false })
    if (ids) setRegistration({ ids, estateName: textOf(option.estateName) })
  }

  function share() {
    if (!card) return
    const { inviter, sign } = invite ?? {}
    const { shareId, opinionId, lcsShareId } = registration?.ids ?? {}
    const link = getH5Url(ESTATE_PAGE_PATH, {
      estateId,
      userType: userType?.toLowerCase(),
      s: EContentType.estate,
      s2: estateId,
      eid: inviter,
      eidSign: sign,
      shareId,
      opinionId,
      lcsShareId,
      inviter,
      sign,
    })
    dispatch(Actions.estate.fetchEstateReport({ operateType: 'SHARE', estateId }))
    return ShareService.share(
      cardOf({ title: card.shareTitle, desc: card.shareSubTitle, imgUrl: card.shareImageUrl, link }),
    )
  }

  return { estateName: registration?.estateName, hasShareIds: Boolean(registration), setShare, share }
}
