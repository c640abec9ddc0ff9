/*
 * Fetches the directory's adviser lists and its scene tabs. Each list response is split in two:
 * the advisers go to the shared masterObj records, and the page goes to a list slice under its
 * tag. The recommended, institution and lcs lists have no tag of their own in the request, so
 * their workers supply a fixed one.
 */
import { put } from 'typed-redux-saga'
import { mainApi } from '@/api/client'
import type { ListPage, ListRequest, SceneRequest } from '@/slices/adviserLists'
import { Actions } from '@/store/actions'
import { failed } from '@/store/catalog'
import { latest, load } from './workers'

const { setMasterList } = Actions.masterList

/** Stores the advisers, and then the list of their ids. */
function* keepPage(page: ListPage, setList = setMasterList) {
  // The records go first, so that anything reading the list between the two puts finds an adviser
  // behind each new id.
  yield* put(Actions.masterObj.setMasterDetail({ masterList: page.masterList }))
  yield* put(setList(page))
}

function* fetchMasterRecommend(request: ListRequest = {}) {
  const data = yield* load(mainApi.master.home, { showLoading: request.showLoading })
  // The list comes whole, so a second load must not append it.
  yield* keepPage({ ...request, tagId: 'recommend', needClear: true, masterList: data.recommend })
}

/**
 * The setter is a parameter so that one worker can fill both masterList and qaMasterList. The
 * listType is sent to the server but kept out of the stored page.
 */
function* fetchMasterList({ listType, ...page }: SceneRequest, setList = setMasterList) {
  const { tagId, pageNo, showLoading } = page
  const data = yield* load(mainApi.master.list, { params: { tagId, listType, pageNo }, showLoading })
  yield* keepPage({ ...page, masterList: data.masterList }, setList)
}

function* fetchInstituteList(request: ListRequest) {
  const { pageNo, showLoading } = request
  const data = yield* load(mainApi.institute.list, { params: { pageNo }, showLoading })
  // The fixed tag follows the spread and so overrides any tagId in the request. This response
  // names its rows list, not masterList.
  yield* keepPage({ ...request, tagId: 'institute', masterList: data.list })
}

function* fetchLcsList(request: ListRequest) {
  const { pageNo, showLoading } = request
  const data = yield* load(mainApi.master.lcs_list, { params: { pageNo }, showLoading })
  yield* keepPage({ ...request, tagId: 'lcs', masterList: data.masterList })
}

/** The tabs of the directory. */
function* fetchSceneList() {
  const data = yield* load(mainApi.tag.get_custom_scene_list)
  yield* put(Actions.sceneList.setSceneList(data))
}

export function* adviserListsFlow() {
  const setQaList = Actions.qaMasterList.setMasterList
  yield* latest(Actions.masterList.fetchMasterRecommend, fetchMasterRecommend, {
    // The request need not carry a tagId, so the failure action has to name the entry it belongs
    // to.
    failed: () => setMasterList(failed({ tagId: 'recommend' })),
  })
  // Keyed by tag, so loading one tab does not cancel the load of another.
  yield* latest(Actions.masterList.fetchMasterList, fetchMasterList, { per: 'tagId', failed: setMasterList })
  yield* latest(Actions.masterList.fetchInstituteList, fetchInstituteList, {
    failed: () => setMasterList(failed({ tagId: 'institute' })),
  })
  yield* latest(Actions.masterList.fetchLcsList, fetchLcsList, {
    failed: () => setMasterList(failed({ tagId: 'lcs' })),
  })
  // The wrapper only supplies the second slice's setter; it returns the generator for the watcher
  // to run.
  yield* latest(Actions.qaMasterList.fetchMasterList, (request) => fetchMasterList(request, setQaList), {
    per: 'tagId',
    failed: setQaList,
  })
  yield* latest(Actions.sceneList.fetchSceneList, fetchSceneList, { failed: Actions.sceneList.setSceneList })
}
