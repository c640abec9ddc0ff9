import { stringify } from 'qs'
import { qrPictureOf } from '@/components/pictures/QRCode'
import { linkWithoutSession } from '@/features/share/withoutSession'
import { settings } from '@/settings'
import { getStore } from '@/store/store'

/** The link that a QR code carries. All fields but `url` go into its query. */
export interface QrCodeParams {
  /** Without one, the code leads to the campaign page. */
  readonly url?: string | null
  /** The kind of content. */
  readonly s?: string
  /** The content's id. */
  readonly s2?: string | number | null
  readonly [field: string]: string | number | null | undefined
}

export interface QrOptions {
  /** In pixels. */
  readonly size?: number
}

const campaignLink = () => `${settings.h5Host}/act/cms/${settings.posterPageId}`

/** The link, with the invitation by which the signed-in user is credited for who comes through it. */
export function qrLink({ url, ...fields }: QrCodeParams = {}) {
  const link = url || campaignLink()
  const query = stringify({ ...getStore()?.getState().user.invite, ...fields }, { skipNulls: true })
  return link.includes('?') ? `${link}&${query}` : link + (query && `?${query}`)
}

/** The QR code of a share link as a data URI; a fixed code when the link is too long for one. */
export async function getQrCode(params?: QrCodeParams, { size = 200 }: QrOptions = {}) {
  const link = await linkWithoutSession(qrLink(params))
  const code = qrPictureOf(link, size) ?? qrPictureOf(settings.defaultQrCodeUrl || campaignLink(), size)
  if (!code) throw new Error('The default link is too long for a QR code')
  return code
}
