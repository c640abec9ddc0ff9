/*
 * Loads message lists, red dots and message switches, and writes the answers into the message
 * state. Loading a list can set off a second step: if the list has a row and the dot of its kind
 * is lit, hideRedDot is dispatched, which reports the read time to the server and then updates the
 * dots. A switch is written to the state before its request is sent and reversed if that fails.
 * messageFlow at the end ties the actions to these workers.
 */
import { put } from 'typed-redux-saga'
import { mainApi, submitApiSaga } from '@/api/client'
import { EConfigType, listOf, type ListRequest, type RedDot, type Switch } from '@/slices/message'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { latest, load, personal, read } from './workers'

const redDotOf = { system: 'SYSTEM', service: 'SERVICE', ca: 'COMMENT_LIKE' } as const

function* fetchDataList(request: ListRequest) {
  // type picks the endpoint, and refresh and reload matter just to the state, so none of them is
  // sent. A request for page 2 of 'ca' with listType LIKE calls get_ca_list with pageNo 2 and
  // listType LIKE.
  const { type, refresh, reload, ...params } = request
  const data = yield* load(mainApi.message[`get_${type}_list`], { params, showLoading: false })

  // The first row counts as the newest, so its time becomes the read time. An empty list leaves
  // newest undefined, and no dot is cleared.
  const [newest] = rowsOf<{ time: number }>(data.msgList)
  const redDotType = redDotOf[type]
  const hasRedDot = yield* read((state) => state.message.redDot[redDotType])
  if (newest && hasRedDot) yield* put(Actions.message.hideRedDot({ readTime: newest.time, redDotType }))
  yield* put(Actions.message.setDataList({ ...request, dataList: data.msgList, currentPage: request.pageNo }))
}

function* fetchRedDot() {
  const data = yield* load(mainApi.message.get_red_dot_status)
  yield* put(Actions.message.setRedDot({ redDot: data.statusList }))
}

function* hideRedDot(params: { readTime: number; redDotType: RedDot }) {
  const isCleared = yield* submitApiSaga(mainApi.message.cancel_red_dot, { params, showLogin: false })
  if (!isCleared) return
  yield* put(Actions.message.setRedDot({ redDot: { [params.redDotType]: false } }))
  // Read after the put above, so the dot just cleared already counts as off. If SYSTEM and
  // COMMENT_LIKE are cleared together, the first answer still finds the other lit and leaves
  // ALL_TYPE on; the second finds none and turns it off.
  const { SYSTEM, SERVICE, INCOME, COMMENT_LIKE } = yield* read((state) => state.message.redDot)
  const hasOthers = SYSTEM || SERVICE || INCOME || COMMENT_LIKE
  if (!hasOthers) yield* put(Actions.message.setRedDot({ redDot: { ALL_TYPE: false } }))
}

function* getMsgCfg() {
  const data = yield* load(mainApi.message.get_msg_config)
  const isOpenWxPush = Boolean(data.isOpenWxPush)
  // isOpenWxPush arrives beside cfgList and is moved into it. It comes after the spread, so it
  // wins over a key of the same name, and a missing value becomes false.
  yield* put(Actions.message.setMsgCfg({ cfgList: { ...data.cfgList, isOpenWxPush } }))
}

/** The switch moves at once, and moves back if the server refuses. */
function* modMsgCfg({ configType, expectStatus }: { configType: Switch; expectStatus: boolean }) {
  yield* put(Actions.message.setMsgCfg({ cfgList: { [configType]: expectStatus } }))
  const params = { configType: EConfigType[configType], isOpen: expectStatus }
  const isSaved = yield* submitApiSaga(mainApi.message.upt_user_cfg, { params, showLoading: false })
  // Writes back this one key, so a different switch changed while the request was open keeps its
  // new value.
  if (!isSaved) yield* put(Actions.message.setMsgCfg({ cfgList: { [configType]: !expectStatus } }))
}

export function* messageFlow() {
  yield* latest(Actions.message.fetchDataList, personal(fetchDataList), {
    per: listOf,
    failed: Actions.message.setDataList,
  })
  yield* latest(Actions.message.fetchRedDot, personal(fetchRedDot), { failed: Actions.message.setRedDot })
  // Keyed by dot, because two kinds can be read in quick succession and each needs its own request
  // to finish. The switches below are keyed by configType for the same reason.
  yield* latest(Actions.message.hideRedDot, personal(hideRedDot), { per: 'redDotType' })
  yield* latest(Actions.message.getMsgCfg, personal(getMsgCfg), { failed: Actions.message.setMsgCfg })
  yield* latest(Actions.message.modMsgCfg, personal(modMsgCfg), { per: 'configType' })
}
