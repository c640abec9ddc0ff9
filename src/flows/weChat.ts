import { put, race, take } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import type { CodeRequest } from '@/slices/weChat'
import { Actions } from '@/store/actions'
import { requestFailed } from '@/store/catalog'
import { latest } from './workers'

function* getWxACode({ scene, page, width, showLoading, id, callback }: CodeRequest) {
  const { data } = yield* race({
    data: execApiSaga(mainApi.we_chat.get_wx_a_code, { params: { scene, page, width }, showLoading, showLogin: true }),
    // The code would link clients to the adviser who has signed out. The waiting poster gets a failure instead.
    left: take(Actions.user.clear.type),
  })
  if (!data) {
    callback?.()
    throw requestFailed
  }
  callback?.(data)
  yield* put(Actions.weChat.setWxACode({ aCode: { [id]: data.aCode } }))
}

export function* weChatFlow() {
  yield* latest(Actions.weChat.getWxACode, getWxACode, { failed: Actions.weChat.setWxACode })
}
