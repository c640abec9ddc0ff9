/*
 * Holds everything the user enters for a product, shows the first page of the form and hands the
 * state to the second page, which saves it. Edits go into `entered`, and the fields, the preview,
 * the leave guard and the next page read `state`, which is `entered` with a default cover filled
 * in. Name changes also feed the suggestions, which can offer a cover or similar templates. When
 * the second page reports a save, this page refreshes a list if needed, tells its opener and goes
 * back without the leave question.
 */
import { useIsFocused, useRoute } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { View, type TextInputInstance } from 'react-native'
import { Color } from '@/components/Color'
import { Switch } from '@/components/inputs/Switch'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { useLeaveGuard, withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import { useWillFocus } from '@/navigation/useWillFocus'
import { confirm } from '@/overlays/confirm'
import { selectOwnShop } from '@/screens/shop/ownShop'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { rowsOf } from '@/store/merge'
import { askForType } from './askForType'
import { CoverItem, RecommendCoverView } from './CoverItem'
import {
  checkSensitiveWords,
  createCheckIsChangeFunc,
  firstPageWords,
  withType,
  type ShopProductUIState,
} from './customProduct'
import { EditorInput } from './EditorInput'
import { animateNextLayout, EditorPage } from './EditorPage'
import { AddRowLink, IndexInputRow, IndexRows } from './IndexRows'
import { Item } from './Item'
import { ProductFakeAnimationHeader, ProductPreview } from './ProductPreview'
import { FindSimilarButton, showSimilarTemplates } from './similarTemplates'
import { useEditorHeader } from './useEditorHeader'
import { useNameSuggestions } from './useNameSuggestions'

/**
 * The subtitle of the secondary figures also states this number in words, so change both together.
 */
const MAX_SECONDARY_ROWS = 2

interface Props {
  initialState: ShopProductUIState
  /** Whether the name suggests similar templates and a cover. */
  makesSuggestions: boolean
  /**
   * Runs after a save and before this page is left.
   */
  successCallback?(): void
}

/**
 * The leave guard asks this when there are edits to lose.
 */
const confirmLeaving = () =>
  confirm({
    title: '退出操作确认',
    message: '退出当前页面将会清空已填写的所有内容，是否继续',
    confirmText: '确认退出',
  })

/** The first page of the editor. It also keeps what the second page holds. */
export function ProductForm({ initialState, makesSuggestions, successCallback }: Props) {
  const { key } = useRoute()
  const isFocused = useIsFocused()
  const types = useStore((state) => state.shop.allTypeList)
  const templateList = useStore((state) => state.shop.templateList)
  const shopId = useStore((state) => selectOwnShop(state)?.shopId)
  const dispatch = useDispatch()
  const addWillFocusListener = useWillFocus()
  const header = useEditorHeader()
  const nameInput = useRef<TextInputInstance>(null)

  // Taken from the first render and never set again, so it stays the point of comparison for edits
  // even if the prop changes.
  const [baseline] = useState(initialState)
  // What was entered, without the default cover. Read from `state` below, but write here.
  const [entered, setEntered] = useState(initialState)
  // A missing cover defaults to the type's first. The baseline gets it too, so that it does not count as an edit.
  const defaultCover = useDefaultCover(baseline)
  // Used for both sides of the comparison. If no cover was entered and the default is `a.png`, the
  // baseline and the state both show `a.png`, and the guard sees no edit.
  const withCover = (product: ShopProductUIState) => ({ ...product, cover: product.cover || defaultCover })
  const state = withCover(entered)
  // A product without a type counts as type 0 here, while `baseline.typeId` stays undefined and
  // can still be told apart.
  const { typeId = 0, productName, cover, subIndexArray } = state
  const suggestions = useNameSuggestions({ typeId, cover, isEnabled: makesSuggestions })
  const { recommendedCover, hideCover } = suggestions

  // Also on coming back, because another editor may have been open on top.
  useEffect(() => {
    // A page that is covered by another must not set this, or it would replace the type of the
    // editor on top.
    if (isFocused) dispatch(Actions.shop.setCurrentProductConfig({ typeId }))
  }, [dispatch, isFocused, typeId])
  useLeaveGuard(createCheckIsChangeFunc(withCover(baseline))(state), confirmLeaving)

  // Merges into the current state and not into that of the render that made the callback. A late
  // caller, such as a field that reports on blur or the second page, therefore changes only its
  // own members and keeps newer edits of the others.
  const update = (change: Partial<ShopProductUIState>) => setEntered((current) => ({ ...current, ...change }))

  // For changes that open or close the body of a card.
  function toggle(change: Partial<ShopProductUIState>) {
    animateNextLayout()
    update(change)
  }

  function changeName(name: string) {
    update({ productName: name })
    suggestions.onNameChange(name)
  }

  // Serves the cover row and the bubble. Once a cover has been picked, the offer has no more use,
  // so it goes away.
  function selectCover(offered: string) {
    update({ cover: offered })
    hideCover()
  }

  /** A template fills the product that is being edited, and does not start another. */
  function applyTemplate(imported: ShopProductUIState) {
    // The type's id and its text are taken from the same source, so that they cannot disagree. A
    // template without a type id, applied to a product of type 3, leaves 3 and its text in place.
    const type = imported.typeId === undefined ? state : imported
    // The members after the spread win over those of the template, so they must stay behind it.
    update({ ...imported, productId: state.productId, typeId: type.typeId, productTypeTxt: type.productTypeTxt })
    header.closePreview()
  }

  function findSimilar() {
    showSimilarTemplates({
      templateList: rowsOf(templateList),
      onUse: applyTemplate,
      invokeProductNameFunc: () => nameInput.current?.focus(),
      addWillFocusListener,
    })
  }

  // After a save the state still differs from the baseline, so going back in the plain way would
  // bring up the question about lost edits. That is why it is wrapped in `withoutAsking`.
  function onSaved() {
    // The save reloads the list of the product's new type. Reload its previous type's list too, which still shows it.
    if (state.productId !== undefined && baseline.typeId !== undefined && baseline.typeId !== typeId) {
      // A product that was opened with type 3 and saved with type 5 gets the list of type 3
      // fetched here. A new product has no id and was in no list before, so it skips this.
      dispatch(Actions.shop.fetchProductList({ shopId, typeId: baseline.typeId }))
    }
    successCallback?.()
    // The second page closes itself.
    withoutAsking(() => NavigationService.back(key))
  }

  async function goToNextPage() {
    // Must be taken before the wait. The user can leave while the words are being checked, and the
    // second page must not open over another screen then.
    const isStillHere = NavigationService.rememberScreen()
    if (!(await checkSensitiveWords(firstPageWords(state))) || !isStillHere()) return
    // `state` is a copy of this moment: the second page works with the entries as they passed the
    // check.
    NavigationService.push('AddOtherIndex', {
      lastPageState: state,
      successCallback: onSaved,
      // The second page's entries are kept here, so they are part of the next `lastPageState` and
      // count as edits for the leave guard.
      saveNextPageStateCallBack: (nextPageState) => update({ nextPageState }),
    })
  }

  const nameField = (
    <EditorInput
      ref={nameInput}
      maxLength={30}
      placeholder="输入产品名称"
      value={productName}
      style={styles.name}
      onChangeText={changeName}
      onFocus={() => suggestions.onNameFocus(productName)}
      onBlur={suggestions.onNameBlur}
    />
  )
  // The switch changes the flag alone. The texts stay in the state, so they are back when it is
  // switched on again.
  const mainSwitch = (
    <Switch
      aria-label="主要指标"
      value={state.isOpenMainIndex}
      onValueChange={(isOpenMainIndex) => toggle({ isOpenMainIndex })}
    />
  )
  const reasonSwitch = (
    <Switch
      aria-label="推荐理由"
      activeColor={Color.gold}
      value={state.isOpenReason}
      onValueChange={(isOpenReason) => toggle({ isOpenReason })}
    />
  )

  // The bubble is placed absolutely and must stay inside the `belowCover` view: its top of -50px
  // counts from there and lifts it over the lower part of the cover row. The button asks for a
  // name and a cover, and a default cover is enough.
  return (
    <>
      {header.isShowPreview && <ProductPreview state={state} onClose={header.togglePreview} />}
      <EditorPage
        extraScrollHeight="200px"
        buttonText="下一步"
        isButtonDisabled={!cover || !productName}
        onSubmit={goToNextPage}
      >
        <Item
          title="产品类型"
          right={<Text style={styles.type}>{state.productTypeTxt}</Text>}
          onPress={() => askForType(types, typeId, (type) => setEntered((current) => withType(current, type)))}
        />
        <Item title="产品名称" isRequired right={nameField} />
        <CoverItem cover={cover} productName={productName} onChange={selectCover} />
        <View style={styles.belowCover}>
          {recommendedCover ? (
            <RecommendCoverView cover={recommendedCover} onPress={() => selectCover(recommendedCover)} />
          ) : null}
          <Item title="主要指标" right={mainSwitch}>
            {state.isOpenMainIndex && (
              <IndexInputRow
                row={{ name: state.mainIndexName, value: state.mainIndexValue }}
                namePlaceholder="输入主要指标名"
                valuePlaceholder="输入主要指标值"
                onChange={({ name = '', value = '' }) => update({ mainIndexName: name, mainIndexValue: value })}
                onFocus={hideCover}
              />
            )}
          </Item>
          <Item title="次要指标" subtitle="( 最多设置2项 )">
            {subIndexArray.length > 0 && (
              <IndexRows
                rows={subIndexArray}
                namePlaceholder="输入次要指标名"
                valuePlaceholder="输入次要指标值"
                onChange={(change) =>
                  setEntered((current) => ({ ...current, subIndexArray: change(current.subIndexArray) }))
                }
                onFocus={hideCover}
              />
            )}
          </Item>
        </View>
        {subIndexArray.length < MAX_SECONDARY_ROWS && (
          <AddRowLink text="新增次要指标" onPress={() => update({ subIndexArray: [...subIndexArray, {}] })} />
        )}
        <Item title="推荐理由" subtitle="( 选填 )" right={reasonSwitch}>
          {state.isOpenReason && (
            <View style={styles.reason}>
              <EditorInput
                multiline
                maxLength={50}
                placeholder="请输入推荐理由..."
                value={state.reasonTxt}
                hitSlop={20}
                style={styles.reasonField}
                onChangeText={(reasonTxt) => update({ reasonTxt })}
                onFocus={hideCover}
                onBlur={hideCover}
              />
            </View>
          )}
        </Item>
      </EditorPage>
      {header.isShowHint && <ProductFakeAnimationHeader onEnd={header.endHint} />}
      <FindSimilarButton isShow={suggestions.hasSimilar} onPress={findSimilar} />
    </>
  )
}

/** The first platform cover of the type, for a product that starts without one. Empty until it has arrived. */
function useDefaultCover({ typeId, cover }: ShopProductUIState) {
  // The caller passes the baseline, not the edited state, so choosing a cover or another type does
  // not start a new request.
  const dispatch = useDispatch()
  const [defaultCover, setDefaultCover] = useState('')

  useEffect(() => {
    // Only an undefined type skips the request: an id of 0 is still asked for.
    if (!cover && typeId !== undefined) dispatch(Actions.shop.fetchCoverList({ typeId, callback: setDefaultCover }))
  }, [dispatch, typeId, cover])

  return defaultCover
}

const styles = StyleSheet.create({
  type: { fontSize: '28px', color: Color._000_65 },
  name: { height: '88px', textAlign: 'right', textAlignVertical: 'center' },
  belowCover: { gap: '20px' },
  reason: { flexDirection: 'row', paddingVertical: '24px' },
  reasonField: { minHeight: '132px' },
})
