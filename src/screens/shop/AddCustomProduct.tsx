/*
 * Works out what the product form starts with and holds it back until that is possible. It needs a
 * signed-in user first and then the product types of the store, which it fetches if there are
 * none. Until a type is at hand it shows the sign-in prompt, a waiting state or an error with a
 * retry, so ProductForm is mounted with a complete initial state.
 */
import { useEffect, useEffectEvent } from 'react'
import { ErrorState } from '@/components/states/ErrorState'
import { SignInFirst } from '@/components/states/SignInFirst'
import { Waiting } from '@/components/states/Waiting'
import { flagParam, functionParam, numberParam } from '@/navigation/params'
import type { ScreenProps } from '@/navigation/routes'
import type { ProductConfig } from '@/slices/shop'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { importDataToShopProductUIState, newProductState, type ProductRecord } from './editor/customProduct'
import { ProductForm } from './editor/ProductForm'

/** The editor of a custom product: a new one of a type, a new one from a template, or a stored one. */
export default function AddCustomProduct({ route }: ScreenProps<'AddCustomProduct'>) {
  const typeId = numberParam(route.params.typeId)
  // A type in the route wins: with typeId 3 and a product together, the product is ignored and a
  // new one of type 3 begins.
  const product = typeId === undefined ? route.params.product : undefined

  const uid = useStore((state) => state.user.uid)
  const types = useStore((state) => state.shop.allTypeList)
  const typesPaging = useStore((state) => state.shop.allTypeListPaging)
  const dispatch = useDispatch()

  const loadTypes = () => dispatch(Actions.shop.fetchProductTypeListForApp())
  // Reads the latest types without making them a dependency, so a reply with an empty list does
  // not start another request.
  const loadMissingTypes = useEffectEvent(() => types.length === 0 && loadTypes())
  useEffect(() => {
    if (uid) loadMissingTypes()
  }, [uid])

  // A typeId that is absent or not in the list falls back to the first type.
  const type = types.find((config) => config.typeId === typeId) ?? types[0]

  if (!uid) return <SignInFirst />
  // Without paging no fetch has been noted yet, which counts as waiting. A fetch that has ended
  // without types is the error.
  if (!type) return typesPaging && !typesPaging.isFetching ? <ErrorState onRetry={loadTypes} /> : <Waiting />

  return (
    <ProductForm
      initialState={initialStateOf(product, type)}
      makesSuggestions={!flagParam(route.params.disableRecommendTemplate)}
      successCallback={functionParam(route.params.successCallback)}
    />
  )
}

function initialStateOf(product: ProductRecord | undefined, type: ProductConfig) {
  if (!product) return newProductState(type)
  const imported = importDataToShopProductUIState(product)
  // No product may be saved without a type.
  return imported.typeId === undefined ? { ...imported, typeId: type.typeId, productTypeTxt: type.typeName } : imported
}
