/*
 * Follows the focus and the text of the product's name and turns them into two suggestions. Focus
 * and each change ask for templates, whose count decides `hasSimilar`; a blur ends that and may
 * ask for a cover, which is withdrawn after four seconds. Answers can arrive late, so they are
 * checked against `isEditingName`.
 */
import { useEffect, useRef, useState } from 'react'
import type { Id } from '@/api/answers/common'
import { isBlank } from '@/components/format/blank'
import { Actions } from '@/store/actions'
import { useDispatch } from '@/store/hooks'

const BUBBLE_MS = 4000

interface Options {
  typeId: Id
  cover: string
  isEnabled: boolean
}

/** What the product's name suggests: similar templates while it is typed, and a cover once it has been typed. */
export function useNameSuggestions({ typeId, cover, isEnabled }: Options) {
  const dispatch = useDispatch()
  // A ref, because callbacks made in an earlier render must see whether the name is being edited
  // now.
  const isEditingName = useRef(false)
  const [hasSimilar, setHasSimilar] = useState(false)
  const [recommendedCover, setRecommendedCover] = useState<string>()

  useEffect(() => {
    if (!recommendedCover) return
    // Another cover clears the old timer and gets its own full time.
    const timer = setTimeout(() => setRecommendedCover(undefined), BUBBLE_MS)
    return () => clearTimeout(timer)
  }, [recommendedCover])

  function onNameChange(keyword: string) {
    // A blank name hides the button at once, without waiting for an answer.
    if (isBlank(keyword)) setHasSimilar(false)
    dispatch(
      Actions.shop.fetchTemplateList({
        keyword,
        typeId,
        continueFunc: () => isEnabled && isEditingName.current && !isBlank(keyword),
        successCallback: (count) => setHasSimilar(count > 0 && isEditingName.current),
      }),
    )
  }

  function onNameFocus(name: string) {
    isEditingName.current = true
    onNameChange(name)
  }

  function onNameBlur(productName: string) {
    // The field also reports a blur when it is removed.
    if (!isEditingName.current) return
    isEditingName.current = false
    setHasSimilar(false)
    // `hasSimilar` is still the value of the last render, despite the line above. A cover is thus
    // sought only if no similar templates were on offer.
    if (hasSimilar || !isEnabled) return
    const callback = (suitable: string) => suitable !== cover && setRecommendedCover(suitable)
    dispatch(Actions.shop.fetchCoverList({ productName, typeId, callback }))
  }

  const hideCover = () => setRecommendedCover(undefined)

  return { hasSimilar, recommendedCover, hideCover, onNameFocus, onNameChange, onNameBlur }
}
