// Pages compare the codes as texts.
export const RET_CODE_OK = '1'
export const RET_CODE_ERROR = '0'

export interface BridgeAnswer {
  readonly retCode: typeof RET_CODE_OK | typeof RET_CODE_ERROR
  readonly retMsg: string
  readonly retData: object
}

/** Comes from a page: any member may be missing, or of any kind. */
export type CallData = Readonly<Record<string, unknown>>

/** Serves the calls of one name. One that returns nothing has succeeded; one that fails leaves the call unanswered. */
export type BridgeHandler = (data: CallData, origin: string) => BridgeAnswer | Promise<BridgeAnswer> | void

/** Calls a handler of the page by a name that the page has handed over. Without a name nothing happens. */
export type CallPage = (name: unknown, data?: unknown) => void

export const callbackOk = (retData: object = {}): BridgeAnswer => ({ retCode: RET_CODE_OK, retMsg: '', retData })

export const callbackError = (retMsg = ''): BridgeAnswer => ({ retCode: RET_CODE_ERROR, retMsg, retData: {} })
