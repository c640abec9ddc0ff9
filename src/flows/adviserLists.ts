import { put } from 'typed-redux-saga'
import { execApiSaga, mainApi } from '@/api/client'
import type { ListPage, ListRequest, SceneRequest } from '@/slices/adviserLists'
import { Actions } from '@/store/actions'
import { failed, requestFailed } from '@/store/catalog'
import { latest } from './workers'

const { setMasterList } = Actions.masterList

const recommendFailed = setMasterList(failed({ tagId: 'recommend' }))
const instituteFailed = setMasterList(failed({ tagId: 'institute' }))
const lcsFailed = setMasterList(failed({ tagId: 'lcs' }))

/** Stores the advisers, and then the list of their ids. */
function* keepPage(page: ListPage, setList = setMasterList) {
  yield* put(Actions.masterObj.setMasterDetail({ masterList: page.masterList }))
  yield* put(setList(page))
}

function* fetchMasterRecommend(request: ListRequest = {}) {
  const data = yield* execApiSaga(mainApi.master.home, { showLoading: request.showLoading })
  if (!data) return yield* put(recommendFailed)
  // The list comes whole, so a second load must not append it.
  yield* keepPage({ ...request, tagId: 'recommend', needClear: true, masterList: data.recommend })
}

function* fetchMasterList({ listType, ...page }: SceneRequest, setList = setMasterList) {
  const { tagId, pageNo, showLoading } = page
  const data = yield* execApiSaga(mainApi.master.list, { params: { tagId, listType, pageNo }, showLoading })
  if (!data) return yield* put(setList(failed({ tagId })))
  yield* keepPage({ ...page, masterList: data.masterList }, setList)
}

function* fetchInstituteList(request: ListRequest) {
  const { pageNo, showLoading } = request
  const data = yield* execApiSaga(mainApi.institute.list, { params: { pageNo }, showLoading })
  if (!data) return yield* put(instituteFailed)
  yield* keepPage({ ...request, tagId: 'institute', masterList: data.list })
}

function* fetchLcsList(request: ListRequest) {
  const { pageNo, showLoading } = request
  const data = yield* execApiSaga(mainApi.master.lcs_list, { params: { pageNo }, showLoading })
  if (!data) return yield* put(lcsFailed)
  yield* keepPage({ ...request, tagId: 'lcs', masterList: data.masterList })
}

/** The tabs of the directory. */
function* fetchSceneList() {
  const data = yield* execApiSaga(mainApi.tag.get_custom_scene_list)
  yield* put(Actions.sceneList.setSceneList(data ?? requestFailed))
}

export function* adviserListsFlow() {
  const setQaList = Actions.qaMasterList.setMasterList
  yield* latest(Actions.masterList.fetchMasterRecommend, fetchMasterRecommend, { failed: () => recommendFailed })
  yield* latest(Actions.masterList.fetchMasterList, fetchMasterList, { per: 'tagId', failed: setMasterList })
  yield* latest(Actions.masterList.fetchInstituteList, fetchInstituteList, { failed: () => instituteFailed })
  yield* latest(Actions.masterList.fetchLcsList, fetchLcsList, { failed: () => lcsFailed })
  yield* latest(Actions.qaMasterList.fetchMasterList, (request) => fetchMasterList(request, setQaList), {
    per: 'tagId',
    failed: setQaList,
  })
  yield* latest(Actions.sceneList.fetchSceneList, fetchSceneList, { failed: Actions.sceneList.setSceneList })
}
