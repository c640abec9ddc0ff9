import { put } from 'typed-redux-saga'
import type { PlaceList } from '@/api/answers/estate'
import { execApiSaga, mainApi } from '@/api/client'
import { anyPlace, type EstateReport, type EstatesRequest } from '@/slices/estate'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { latest, oneAtATime, personal } from './workers'

/** A failure counts as an empty page. */
function* fetchEstateList({ showLoading, ...params }: EstatesRequest) {
  const data = yield* execApiSaga(mainApi.estate.list, { params, showLoading })
  yield* put(Actions.estate.setEstateList({ list: rowsOf(data?.list), pageNo: params.pageNo, total: data?.total }))
}

const choicesOf = (places: PlaceList | undefined) => [anyPlace, ...rowsOf(places?.list)]

function* fetchPlaceList() {
  const data = yield* execApiSaga(mainApi.estate.place_list)
  const cities = Object.entries(data?.cityList ?? {}).map(([id, places]) => [id, choicesOf(places)] as const)
  const cityList = { ...Object.fromEntries(cities), [anyPlace.id]: [] }
  yield* put(Actions.estate.setPlaceList({ list: { countryList: choicesOf(data?.countryList), cityList } }))
}

function* fetchEstateOrderList({ showLoading }: { showLoading?: boolean } = {}) {
  const data = yield* execApiSaga(mainApi.estate.estate_order_list, { showLoading })
  if (data?.list) yield* put(Actions.estate.setEstateOrderList({ list: data.list }))
}

function* fetchEstateReport({ showLoading, ...params }: EstateReport) {
  yield* execApiSaga(mainApi.estate.intention_report, { params, showLoading })
}

export function* estateFlow() {
  yield* oneAtATime(Actions.estate.fetchEstateList, fetchEstateList)
  yield* latest(Actions.estate.fetchPlaceList, fetchPlaceList)
  yield* latest(Actions.estate.fetchEstateOrderList, personal(fetchEstateOrderList))
  yield* latest(Actions.estate.fetchEstateReport, fetchEstateReport)
}
