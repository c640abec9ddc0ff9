/*
 * Loads estates, the places to filter them by and a person's orders, and sends off reports of
 * interest. Answers are turned into plain arrays before they are stored, and estateFlow names the
 * same set action for success and for failure.
 */
import { put } from 'typed-redux-saga'
import type { PlaceList } from '@/api/answers/estate'
import { execApiSaga, mainApi } from '@/api/client'
import { anyPlace, type EstateReport, type EstatesRequest } from '@/slices/estate'
import type { LoadFlags } from '@/slices/paging'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { latest, load, oneAtATime, personal } from './workers'

const { setEstateList, setEstateOrderList, setPlaceList } = Actions.estate

function* fetchEstateList(request: EstatesRequest) {
  // showLoading, refresh and isLoadMore are taken out so that only the page and the filter are
  // sent to the server.
  const { showLoading, refresh, isLoadMore, ...params } = request
  const data = yield* load(mainApi.estate.list, { params, showLoading })
  yield* put(setEstateList({ list: rowsOf(data.list), pageNo: params.pageNo, total: data.total }))
}

/**
 * A country without a list of places still offers one choice, "any".
 */
const choicesOf = (places: PlaceList | undefined) => [anyPlace, ...rowsOf(places?.list)]

function* fetchPlaceList() {
  const data = yield* load(mainApi.estate.place_list)
  const cities = Object.entries(data.cityList ?? {}).map(([id, places]) => [id, choicesOf(places)] as const)
  // The entry for "any" country comes last, so it replaces whatever the server may send under that
  // id.
  const cityList = { ...Object.fromEntries(cities), [anyPlace.id]: [] }
  yield* put(setPlaceList({ list: { countryList: choicesOf(data.countryList), cityList } }))
}

/**
 * The default lets the action be dispatched without a payload.
 */
function* fetchEstateOrderList({ showLoading }: LoadFlags = {}) {
  const data = yield* load(mainApi.estate.estate_order_list, { showLoading })
  yield* put(setEstateOrderList({ list: rowsOf(data.list) }))
}

function* fetchEstateReport({ showLoading, ...params }: EstateReport) {
  yield* execApiSaga(mainApi.estate.intention_report, { params, showLoading })
}

export function* estateFlow() {
  // A request made while another runs is ignored. With latest, page 2 asked for too early would
  // displace page 1.
  yield* oneAtATime(Actions.estate.fetchEstateList, fetchEstateList, { failed: setEstateList })
  yield* latest(Actions.estate.fetchPlaceList, fetchPlaceList, { failed: setPlaceList })
  yield* latest(Actions.estate.fetchEstateOrderList, personal(fetchEstateOrderList), { failed: setEstateOrderList })
  yield* latest(Actions.estate.fetchEstateReport, fetchEstateReport)
}
