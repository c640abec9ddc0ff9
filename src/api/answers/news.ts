export interface NewsFlash {
  readonly newsId: number
  /** Milliseconds, as a decimal text. Also the flash's key in the timeline, and the cursor of the next page. */
  readonly time: string
  readonly content: string
  /** 2 for an important flash. */
  readonly Score?: number
}

export interface NewsAnswers {
  'news/news_list': { newsList?: readonly NewsFlash[] }
  'news/news_detail': { news?: NewsFlash }
}
