/** The channels through which clients invest, as server-hosted pages name them in the query key `c`. */
export const EChannel = {
  ferro: 'ferro',
  moxi: 'moxi',
  varno: 'varno',
  velm_ode: 'velm_ode',
  sarnivel: 'sarnivel',
  brio3: 'brio3',
  brio4: 'brio4',
  brio5: 'brio5',
  brio6: 'brio6',
  brio7: 'brio7',
  brio8: 'brio8',
  brio9: 'brio9',
  brio10: 'brio10',
} as const
export type Channel = keyof typeof EChannel

/** A field whose value is its own name is a placeholder: the channel has no such value. */
const channels: Record<Channel, { channelSource: string; nbpname: string; investorChannelId: string }> = {
  ferro: { channelSource: '000000800001', nbpname: 'zx_zfer_h5', investorChannelId: 'FERRO' },
  moxi: { channelSource: 'channelSource', nbpname: 'zx_zfer_h5', investorChannelId: 'investorChannelId' },
  varno: { channelSource: '000000800002', nbpname: 'zx_zvno_h5', investorChannelId: 'VARNO' },
  velm_ode: { channelSource: '000000800003', nbpname: 'zx_zn01_h5', investorChannelId: 'VELM_ODE' },
  sarnivel: { channelSource: '000000800004', nbpname: 'zx_zn02_h5', investorChannelId: 'SARNIVEL' },
  brio3: { channelSource: '000000800005', nbpname: 'zx_zn03_h5', investorChannelId: 'investorChannelId' },
  brio4: { channelSource: '000000800006', nbpname: 'zx_zn04_h5', investorChannelId: 'investorChannelId' },
  brio5: { channelSource: '000000800007', nbpname: 'zx_zn05_h5', investorChannelId: 'investorChannelId' },
  brio6: { channelSource: '000000800008', nbpname: 'zx_zn06_h5', investorChannelId: 'investorChannelId' },
  brio7: { channelSource: '000000800009', nbpname: 'zx_zn07_h5', investorChannelId: 'investorChannelId' },
  brio8: { channelSource: '000000800010', nbpname: 'zx_zn01_h5', investorChannelId: 'investorChannelId' },
  brio9: { channelSource: '000000800011', nbpname: 'zx_zn09_h5', investorChannelId: 'investorChannelId' },
  brio10: { channelSource: '000000800012', nbpname: 'zx_zn10_h5', investorChannelId: 'investorChannelId' },
}

export const EChannelName = { FERRO: 'Ferro', MOXI_FUND: 'Moxi基金', VARNO: 'Varno智投' } as const

/** An adviser's role on the brio platform. */
export const EIfaRole = { RM: 'RM', AR_FUND: 'AR_FUND' } as const

/** The id by which the back end knows a channel. */
export function getInvestorChannelId(channel: Channel = EChannel.varno) {
  if (!Object.hasOwn(channels, channel)) throw new Error('channel is illegal')
  return channels[channel].investorChannelId
}
