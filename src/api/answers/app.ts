export interface SplashAd {
  readonly imageUrl?: string
  /** 1 is a picture, the only kind that is rendered. */
  readonly sourceType?: number
  readonly jumpUrl?: string
}

export interface Upgrade {
  /** A value of `EAppUpgradeState`. */
  readonly appUpdateState?: number
  readonly appUpdateContentList?: readonly string[]
  /** The store page on iOS, the package on Android. */
  readonly updateUrl?: string
}

export interface StartUp extends Upgrade {
  /** Switches review mode on. */
  readonly happyLevel?: number
  readonly isSelectTap?: boolean
  readonly isNeed1KeyLogin?: boolean
  readonly source?: SplashAd | null
  /** The link of an app store's campaign. */
  readonly jumpUrl?: string
}

export interface PopUpBanner {
  /** 0 marks a banner that is shown only once, whatever its rule. */
  readonly appBannerId: number
  readonly imageUrl?: string
  readonly jumpUrl?: string
  /** "ONCE", "DAILY_SHOW", or anything else for no limit. */
  readonly ruleType?: string
}

export interface PlayAuth {
  readonly vid: string
  readonly playAuth: string
}

export interface AppAnswers {
  'push/start_up': StartUp
  'recommend/home_banner_show': { bannerShow?: readonly PopUpBanner[] }
  'cloud/upload': { links?: readonly string[]; videoIds?: readonly string[] }
  'quota/get_play_auth': PlayAuth
  'course/get_play_auth': PlayAuth
}
