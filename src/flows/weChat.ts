import { put } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import type { CodeRequest } from '@/slices/weChat'
import { Actions } from '@/store/actions'
import { latest, personal } from './workers'

function* getWxACode({ scene, page, width, showLoading, id, callback }: CodeRequest) {
  const data = yield* execApiSaga(mainApi.we_chat.get_wx_a_code, { params: { scene, page, width }, showLoading })
  if (!data) return callback?.()
  callback?.(data)
  yield* put(Actions.weChat.setWxACode({ aCode: { [id]: data.aCode } }))
}

export function* weChatFlow() {
  yield* latest(Actions.weChat.getWxACode, personal(getWxACode))
}
