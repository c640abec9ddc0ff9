export interface MiniProgramCode {
  /** The picture, a JPEG in base64. */
  readonly aCode?: string
}

export interface WeChatAnswers {
  'we_chat/get_wx_a_code': MiniProgramCode
}
