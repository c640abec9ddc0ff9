// What the editor of custom products needs: the types, their covers and their templates.
import { delay, put } from 'typed-redux-saga'
import type { Id } from '@/api/answers/common'
import type { CustomType, ProductTemplate } from '@/api/answers/shop'
import { execApiSaga, mainApi } from '@/api/client'
import { isSameId } from '@/slices/paging'
import type { ConfigChoice, CoversRequest, ProductConfig, TemplateSearch, TemplatesRequest } from '@/slices/shop'
import { Actions } from '@/store/actions'
import { rowsOf } from '@/store/merge'
import { every, latest, load, personal, read } from './workers'

/**
 * In milliseconds.
 */
const TYPING_PAUSE = 500

/**
 * Drops names that are undefined or empty, since `flatMap` removes an empty array: `a`, undefined
 * and an empty string give just `a`.
 */
const present = (...names: (string | undefined)[]) => names.flatMap((name) => name || [])

/**
 * Turns the numbered name fields of a type into two lists. The rest parameter collects those
 * fields, so none of them reaches the result under its old name.
 */
function configOf({ typeId, typeName, mainIndexName, isOverflow, ...names }: CustomType): ProductConfig {
  const subIndexArray = present(names.secondaryIndexNameOne, names.secondaryIndexNameTwo)
  const others = present(names.otherIndexNameOne, names.otherIndexNameTwo)
  // The list has at least one entry, so a type without other figures gets one empty name.
  const otherIndexArray = others.length > 0 ? others : ['']
  return { typeId, typeName, mainIndexName, subIndexArray, otherIndexArray, isOverflow }
}

function* fetchProductTypeListForApp() {
  const data = yield* load(mainApi.shop.product_type_list_for_app)
  const allTypeList = rowsOf(data.list).map(configOf)
  yield* put(
    Actions.shop.setProductTypeListForApp({
      allTypeList,
      isShowRecommend: data.isShowRecommend,
      canShowTipsForChooseProductType: allTypeList.some(({ isOverflow }) => isOverflow),
    }),
  )
}

/**
 * Answers from the types already in the state, so these must have been loaded before. It makes no
 * request and waits for nothing, hence the callback runs during the dispatch. An unknown type
 * gives undefined.
 */
function* reportProductConfig({ typeId, callback }: ConfigChoice) {
  const configs = yield* read((state) => state.shop.allTypeList)
  callback?.(configs.find((config) => isSameId(config.typeId, typeId)))
}

/**
 * Fetches the covers of a type, stores them and offers the first one to the caller. The `finally`
 * block ends the loading state on success, failure and cancellation alike.
 */
function* fetchCoverList({ typeId, productName, isFirstFetch, callback }: CoversRequest) {
  yield* put(Actions.shop.setCoverListLoading({ typeId, refreshing: true }))
  try {
    const params = { typeId, productName }
    const data = yield* load(mainApi.shop.get_cover_list, { params, showLoading: false })
    const list = rowsOf(data.list)
    // Stored before the callback runs, so the caller can already find the offered cover in the
    // state.
    yield* put(Actions.shop.setCoverList({ list, typeId, isFirstFetch }))
    const [first] = list
    // Without a product name any first cover will do. With one, the name must contain a keyword of
    // that cover: 定投 suits 定投组合, but a cover without keywords suits no name. Later covers are not
    // tried.
    const suits = !productName || rowsOf(first?.keywords).some((keyword) => productName.includes(keyword))
    if (first && suits) callback?.(first.cover)
  } finally {
    // A request for another type cancels this one, because its cover would no longer suit the product.
    yield* put(Actions.shop.setCoverListLoading({ typeId, refreshing: false }))
  }
}

/**
 * Copies the fields of the product type, such as `typeName`, onto the template. They are spread
 * last and win over fields of the same name; a template without a type stays as it is.
 */
const withTypes = (templates: readonly ProductTemplate[] | undefined) =>
  rowsOf(templates).map((template) => ({ ...template, ...template.productType }))

function* fetchTemplateList({ keyword, typeId, showLoading, continueFunc, successCallback }: TemplateSearch) {
  // Each new text cancels the worker of the one before, so a text is requested only if no other
  // follows within the pause. Typing 定 and then 定投 after 499 ms sends only 定投.
  yield* delay(TYPING_PAUSE)
  // Asked after the pause, not before, because the editor may have stopped wanting templates
  // meanwhile. Without this function the search goes on.
  if (continueFunc && !continueFunc()) return
  const data = yield* load(mainApi.shop.template_list, { params: { keyword, max: 5, typeId }, showLoading })
  const templateList = withTypes(data.list)
  // The caller gets the count before the templates are stored, so a callback that reads the state
  // would still find the previous ones.
  successCallback?.(templateList.length)
  yield* put(Actions.shop.setTemplateList({ templateList }))
}

/**
 * Hands the templates to the caller and stores nothing. After a failure the callback is not
 * called, so the caller must not wait for it.
 */
function* fetchTemplateRecommend({ typeId, showLoading = true, callback }: TemplatesRequest) {
  const data = yield* execApiSaga(mainApi.shop.template_recommend, {
    params: { typeId },
    showLoading,
    showLogin: true,
  })
  if (data) callback?.(withTypes(data.list))
}

function* addTemplateHot({ templateId, showLoading }: { templateId: Id; showLoading?: boolean }) {
  yield* execApiSaga(mainApi.shop.add_template_hot, { params: { templateId }, showLoading })
}

/**
 * The function given as `per` sorts cover requests into two groups: no name gives true, 定投 gives
 * false. A request cancels only an earlier one of its own group, whatever the type, so of two
 * unnamed requests for types 1 and 2 only the second is completed.
 */
export function* shopEditorFlow() {
  yield* latest(Actions.shop.fetchProductTypeListForApp, personal(fetchProductTypeListForApp), {
    failed: Actions.shop.setProductTypeListForApp,
  })
  yield* every(Actions.shop.setCurrentProductConfig, reportProductConfig)
  yield* latest(Actions.shop.fetchCoverList, fetchCoverList, {
    // A new product's default cover is requested without a name, and must arrive although a name is entered meanwhile.
    per: ({ productName }) => productName === undefined,
    failed: Actions.shop.setCoverList,
  })
  yield* latest(Actions.shop.fetchTemplateList, fetchTemplateList, { failed: Actions.shop.setTemplateList })
  yield* latest(Actions.shop.fetchTemplateRecommend, fetchTemplateRecommend)
  yield* latest(Actions.shop.addTemplateHot, addTemplateHot)
}
