/** A series has chapters of lessons; a micro course is one video. */
export const ECourseType = { series: 'EXCELLENT_SERIES', micro: 'MICRO_LESSON' } as const
export type CourseType = (typeof ECourseType)[keyof typeof ECourseType]

export const ECourseSourceType = { audio: 'SOURCE_AUDIO', video: 'SOURCE_VIDEO' } as const

export const EVideoDirection = { landscape: 'DIRECTION_LANDSCAPE', protrait: 'DIRECTION_PORTRAIT' } as const

/** `class` is a training camp. */
export const ECourseForm = { normal: 'NORMAL', class: 'CLASS' } as const

export const ECoursePayStateData = {
  noPay: 'NO_PAY',
  paying: 'PAYING',
  paySuccess: 'PAY_SUCCESS',
  payFail: 'PAY_FAIL',
} as const
export type PayState = (typeof ECoursePayStateData)[keyof typeof ECoursePayStateData]
