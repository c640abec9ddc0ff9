/** What a product's card offers in its bottom bar. */
export const EShopOperateType = {
  normal: 'normal',
  edit: 'edit',
  add: 'add',
  unShelve: 'unShelve',
  link: 'link',
  unlink: 'unlink',
} as const

/** A product of the platform that was added to the shop, or one that the adviser has written. */
export const ESource = { platform: 'PLATFORM', custom: 'CUSTOM' } as const

export const EOptimizationType = { DomesticInsure: 'DOMESTIC_INSURE', OverSea: 'ESTATE' } as const

/** How many of its products a shop can recommend. */
export const MOST_RECOMMENDED = 10
