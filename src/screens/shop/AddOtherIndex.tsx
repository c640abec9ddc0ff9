/*
 * Edits the optional part of a product, which is further index rows, an introduction and images,
 * and saves it together with the values of the first page. Its state starts from the route and
 * goes back to the first page through a callback after every change. A save runs in a fixed order:
 * check the words, send the product, refresh the homepage, tell the opener, close. A failure in
 * the first two steps ends it there.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { View } from 'react-native'
import { Color } from '@/components/Color'
import { nameFormat } from '@/components/format/textCutting'
import { useHeader } from '@/components/headers/useHeader'
import { StyleSheet } from '@/components/StyleSheet'
import { Text } from '@/components/Text'
import { withoutAsking } from '@/navigation/leaveGuard'
import { NavigationService } from '@/navigation/NavigationService'
import type { ScreenProps } from '@/navigation/routes'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import {
  checkSensitiveWords,
  importDataToShopProductUIState,
  nextPageWords,
  shopSaveProduct,
  type NextPageState,
} from './editor/customProduct'
import { EditorInput } from './editor/EditorInput'
import { EditorPage, helpButton } from './editor/EditorPage'
import { AddRowLink, IndexRows } from './editor/IndexRows'
import { ProductImages } from './editor/ProductImages'

/**
 * With nine rows the link for another one is still shown; the tenth row hides it.
 */
const MAX_ROWS = 10

/** The editor's second page: what only the product's own page shows. It saves the whole product. */
export default function AddOtherIndex({ route }: ScreenProps<'AddOtherIndex'>) {
  const { successCallback, saveNextPageStateCallBack } = route.params
  // The values of an empty product stand in for whatever the route leaves out, so the page also
  // opens without a lastPageState.
  const lastPageState = { ...importDataToShopProductUIState({}), ...route.params.lastPageState }
  const user = useStore((state) => state.user)
  const dispatch = useDispatch()
  // Read on the first render only, so later route params do not overwrite what has been typed.
  const [state, setState] = useState(lastPageState.nextPageState)
  const { otherIndexArray } = state

  // With every change, because the first page asks before anything of the editor is dropped.
  const handBack = useEffectEvent((current: NextPageState) => saveNextPageStateCallBack?.(current))
  // Runs after the first render as well, so the first page gets the starting state back once.
  // handBack sees the latest callback, which lets the effect depend on the state alone.
  useEffect(() => handBack(state), [state])

  useHeader({ title: nameFormat(lastPageState.productName, 20), background: Color._f8f8f8, right: helpButton })

  // Merges into the latest state and not into the rendered one, so two changes before the next
  // render both survive: a new introduction does not undo an added image.
  const update = (change: Partial<NextPageState>) => setState((current) => ({ ...current, ...change }))

  // An early return leaves the page open with its input, and neither the refresh nor the callback
  // follows. The opener is therefore told of successful saves only.
  async function save() {
    if (!(await checkSensitiveWords(nextPageWords(state)))) return
    if (!(await shopSaveProduct(lastPageState, state, user))) return
    // Not awaited, so closing does not depend on how long the homepage takes or whether it
    // arrives.
    dispatch(Actions.shop.fetchShopHomepage({ typeId: lastPageState.typeId }))
    successCallback?.()
    // The key aims at this page and not at the top one, as another screen may have been opened
    // during the save. Its content has just been stored, so leaving needs no question.
    withoutAsking(() => NavigationService.back(route.key))
  }

  return (
    <EditorPage extraScrollHeight="270px" buttonText="保存" onSubmit={save}>
      <Text style={styles.hint}>温馨提示：此页填写的内容，仅在产品详情页展示</Text>
      <Text style={styles.title}>其他基础指标 (选填)</Text>
      {otherIndexArray.length > 0 && (
        <View style={styles.card}>
          <IndexRows
            rows={otherIndexArray}
            namePlaceholder="输入指标名"
            valuePlaceholder="请输入指标值"
            onChange={(change) =>
              setState((current) => ({ ...current, otherIndexArray: change(current.otherIndexArray) }))
            }
          />
        </View>
      )}
      {otherIndexArray.length < MAX_ROWS && (
        <AddRowLink text="新增基础指标" onPress={() => update({ otherIndexArray: [...otherIndexArray, {}] })} />
      )}
      <View style={[styles.card, styles.lastCard]}>
        <Text style={styles.title}>产品介绍 (选填)</Text>
        <View style={styles.introduction}>
          <EditorInput
            multiline
            maxLength={500}
            placeholder="请输入产品简介..."
            value={state.introductionTxt}
            style={styles.introductionField}
            onChangeText={(introductionTxt) => update({ introductionTxt })}
          />
        </View>
        <ProductImages images={state.productImages} onChange={(productImages) => update({ productImages })} />
      </View>
    </EditorPage>
  )
}

const styles = StyleSheet.create({
  hint: { marginBottom: '10px', fontSize: '24px', color: Color.lightTextColor },
  title: { fontSize: '30px', fontWeight: '500', color: Color._000_85 },
  card: { paddingHorizontal: '30px', borderRadius: '12px', backgroundColor: Color.card },
  lastCard: { paddingVertical: '40px', paddingHorizontal: '40px' },
  introduction: {
    flexDirection: 'row',
    paddingVertical: '24px',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Color.divider,
  },
  introductionField: { minHeight: '220px' },
})
