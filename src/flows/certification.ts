/*
 * Loads the user's own application status and, for the audit, the waiting applications and the
 * companies, and sends decisions on applications. Loaded data goes to the `masterUser` and
 * `masterAudit` setters, while a decision changes no state here and only reports through its
 * callback. `certificationFlow` binds the four sagas to their actions.
 */
import { put } from 'typed-redux-saga'
import { mainApi, submitApiSaga, type CallFlags } from '@/api/client'
import type { Decision } from '@/slices/certification'
import { isBelowTotal, PAGE_SIZE, type PageRequest } from '@/slices/paging'
import { selectIsAdviser } from '@/slices/roles'
import { Actions } from '@/store/actions'
import { latest, load, personal, read } from './workers'

/**
 * The default lets the action be dispatched without a payload. The status is stored first; the
 * profile is refreshed only if it says PASS and the stored user is not yet an adviser.
 */
function* fetchMasterResult({ showLogin }: CallFlags = {}) {
  const data = yield* load(mainApi.master.user_commit_result, { showLogin })
  yield* put(Actions.masterUser.setMasterResult({ authStatus: data.authStatus }))
  // Approved since the profile was loaded.
  if (data.authStatus === 'PASS' && !(yield* read(selectIsAdviser))) yield* put(Actions.user.refresh(false))
  return true
}

function* fetchWaitList({ pageNo, pageSize = PAGE_SIZE, showLoading, refresh }: PageRequest) {
  const data = yield* load(mainApi.master.wait_check_list, { params: { pageNo, pageSize }, showLoading })
  // Worked out from the page asked for, not from the rows received. In the test, pages 1 and 2 of
  // 10 give true and page 3 gives false.
  const hasMore = isBelowTotal(data.total, pageNo, pageSize)
  yield* put(Actions.masterAudit.setWaitList({ list: data.list, showLoading, pageNo, hasMore, refresh }))
}

function* fetchCompanyList() {
  const data = yield* load(mainApi.master.company_list)
  yield* put(Actions.masterAudit.setCompanyList({ companyList: data.list }))
}

/**
 * `callBack` and `showLoading` are taken out, so the rest is exactly what the server gets.
 */
function* authOperate({ callBack, showLoading = true, ...decision }: Decision) {
  // This endpoint wants its fields inside a member named `params`.
  const params = { params: decision }
  const isSaved = yield* submitApiSaga(mainApi.master.online_auth_operate, { params, showLoading })
  // An unsuccessful save skips the callback, so a caller may treat the call as confirmation.
  if (isSaved) callBack?.()
}

export function* certificationFlow() {
  yield* latest(Actions.masterUser.fetchMasterResult, personal(fetchMasterResult), {
    failed: Actions.masterUser.setMasterResult,
  })
  yield* latest(Actions.masterAudit.fetchWaitList, personal(fetchWaitList), { failed: Actions.masterAudit.setWaitList })
  yield* latest(Actions.masterAudit.fetchCompanyList, personal(fetchCompanyList), {
    failed: Actions.masterAudit.setCompanyList,
  })
  yield* latest(Actions.masterAudit.authOperate, authOperate)
}
