/** A ready-made campaign that an adviser shares to attract visitors. */
export interface Activity {
  readonly activityId: number
  readonly title: string
  readonly activityDesc?: string
  /** An HTML fragment. Only the detail has it. */
  readonly activityIntro?: string
  readonly frontImg?: string
  /** How many people have taken part. */
  readonly takeNum?: number
  readonly miniAppTitle?: string
  readonly miniAppImg?: string
  readonly miniAppPath?: string
  readonly posterImg?: string
}

export interface ReceiveAnswers {
  'act/visitor_activity_list_for_app': { list?: readonly Activity[]; total: number }
  'act/visitor_activity_detail_for_app': { detail?: Activity }
}
