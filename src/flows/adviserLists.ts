import { put } from 'typed-redux-saga'
import type { Adviser } from '@/api/answers/adviser'
import { execApiSaga, mainApi } from '@/api/client'
import type { ListPage, ListRequest, SceneRequest } from '@/slices/adviserLists'
import { Actions } from '@/store/actions'
import { failed, requestFailed } from '@/store/catalog'
import { latest } from './workers'

const { setMasterList } = Actions.masterList

const listFailed = (tagId: string) => () => setMasterList(failed({ tagId }))

/** Stores the advisers of a response, and then the list of their ids. */
function* keepPage(answer: { masterList?: readonly Adviser[] } | null, page: ListPage, setList = setMasterList) {
  if (!answer) return yield* put(setList(failed(page)))
  const { masterList } = answer
  yield* put(Actions.masterObj.setMasterDetail({ masterList }))
  yield* put(setList({ ...page, masterList }))
}

function* fetchMasterRecommend(request: ListRequest = {}) {
  const data = yield* execApiSaga(mainApi.master.home, { showLoading: request.showLoading })
  // The list comes whole, so a second load must not append it.
  yield* keepPage(data && { masterList: data.recommend }, { ...request, tagId: 'recommend', needClear: true })
}

function* fetchMasterList({ listType, ...page }: SceneRequest, setList = setMasterList) {
  const { tagId, pageNo, showLoading } = page
  const data = yield* execApiSaga(mainApi.master.list, { params: { tagId, listType, pageNo }, showLoading })
  yield* keepPage(data, page, setList)
}

function* fetchInstituteList(request: ListRequest) {
  const { pageNo, showLoading } = request
  const data = yield* execApiSaga(mainApi.institute.list, { params: { pageNo }, showLoading })
  yield* keepPage(data && { masterList: data.list }, { ...request, tagId: 'institute' })
}

function* fetchLcsList(request: ListRequest) {
  const { pageNo, showLoading } = request
  const data = yield* execApiSaga(mainApi.master.lcs_list, { params: { pageNo }, showLoading })
  yield* keepPage(data, { ...request, tagId: 'lcs' })
}

/** The tabs of the directory. */
function* fetchSceneList() {
  const data = yield* execApiSaga(mainApi.tag.get_custom_scene_list)
  yield* put(Actions.sceneList.setSceneList(data ?? requestFailed))
}

export function* adviserListsFlow() {
  const setQaList = Actions.qaMasterList.setMasterList
  yield* latest(Actions.masterList.fetchMasterRecommend, fetchMasterRecommend, { failed: listFailed('recommend') })
  yield* latest(Actions.masterList.fetchMasterList, fetchMasterList, { per: 'tagId', failed: setMasterList })
  yield* latest(Actions.masterList.fetchInstituteList, fetchInstituteList, { failed: listFailed('institute') })
  yield* latest(Actions.masterList.fetchLcsList, fetchLcsList, { failed: listFailed('lcs') })
  yield* latest(Actions.qaMasterList.fetchMasterList, (request) => fetchMasterList(request, setQaList), {
    per: 'tagId',
    failed: setQaList,
  })
  yield* latest(Actions.sceneList.fetchSceneList, fetchSceneList, { failed: Actions.sceneList.setSceneList })
}
