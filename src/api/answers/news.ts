export interface NewsFlash {
  readonly newsId: number
  /** Also the flash's key in the timeline, and the cursor of the page that follows it. */
  readonly time: number
  readonly content: string
}

export interface NewsAnswers {
  'news/news_list': { newsList?: readonly NewsFlash[] }
  'news/news_detail': { news?: NewsFlash }
}
