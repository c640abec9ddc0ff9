/*
 * Chooses what the editor's header shows in place of a title and holds the preview's open state
 * and its hint. The store remembers whether the preview has been used before; that decides if the
 * hint is shown at first. The returned functions let the page open and close the preview and end
 * the hint, and each change renders the header anew.
 */
import { useState } from 'react'
import { Color } from '@/components/Color'
import { useHeader } from '@/components/headers/useHeader'
import Icon from '@/components/icons/Icon'
import { Touchable } from '@/components/Touchable'
import { NavigationService } from '@/navigation/NavigationService'
import { Actions } from '@/store/actions'
import { useDispatch, useStore } from '@/store/hooks'
import { animateNextLayout, helpButton } from './EditorPage'
import { HANDLE_SIZE, HEADER_COLOR } from './ProductPreview'

/** Sets the dark header of the editor's first page, and keeps the state of the preview that hangs from it. */
export function useEditorHeader() {
  const knowsPreview = useStore((state) => Boolean(state.global.hideAddProductHeader))
  const dispatch = useDispatch()
  const [isShowPreview, setShowPreview] = useState(false)
  // The store's flag counts only on the first render. When `togglePreview` sets it later, a
  // visible hint stays until `endHint` is called.
  const [isShowHint, setShowHint] = useState(!knowsPreview)

  function togglePreview() {
    animateNextLayout()
    setShowPreview(!isShowPreview)
    dispatch(Actions.app.setHideAddProductHeader({ hideAddProductHeader: true }))
  }

  // An open preview comes first, then the hint, which leaves the title empty. The button to open
  // the preview appears only when neither is shown.
  function renderTitle() {
    if (isShowPreview) return '预览效果'
    if (isShowHint) return ''
    return (
      <Touchable aria-label="预览" onPress={togglePreview}>
        <Icon name="shop_previewTitle" size={HANDLE_SIZE} />
      </Touchable>
    )
  }

  useHeader({
    title: renderTitle(),
    background: HEADER_COLOR,
    tint: Color._fff,
    barStyle: 'light-content',
    left: {
      icon: 'backCircleShadow',
      iconSize: { width: '61px', height: '61px' },
      'aria-label': '返回',
      onPress: () => NavigationService.back(),
    },
    right: { ...helpButton, tintColor: Color.brand },
  })

  return {
    isShowPreview,
    isShowHint,
    togglePreview,
    closePreview: () => setShowPreview(false),
    endHint: () => setShowHint(false),
  }
}
