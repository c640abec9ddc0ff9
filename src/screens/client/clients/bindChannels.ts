import type { Profile } from '@/api/answers/user'
import { getBrioH5Host, getMoxiFundH5Host } from '@/components/format/addresses'
import { EChannel } from '@/slices/channels'

/** The partner platforms on which a client can be bound to an adviser. */
export const EBindChannel = { brio: 'brio', ferro: 'ferro' } as const

/** Registers the client on the brio platform, with the adviser's invitation. */
export const invitationLink = (invite: Profile['invite']) =>
  `${getBrioH5Host()}/pages/user/register?c=${EChannel.varno}&inviter=${invite?.inviter ?? ''}&sign=${invite?.sign ?? ''}`

/** Binds a client of the fund platform to the adviser. */
export const serviceLink = (uid: string) =>
  `${getMoxiFundH5Host()}/pages/activity/relationship/?ifaId=${uid}&c=${EChannel.ferro}`
