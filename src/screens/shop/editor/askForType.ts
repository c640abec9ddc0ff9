import { PickerPopup } from '@/components/popups/PickerPopup'
import { confirm } from '@/overlays/confirm'
import type { ProductConfig } from '@/slices/shop'

/** Opens the picker of product types. `onChange` gets another type than the current one, once that is confirmed. */
export function askForType(
  types: readonly ProductConfig[],
  currentTypeId: number | undefined,
  onChange: (type: ProductConfig) => void,
) {
  const picker = PickerPopup.show({
    list: types.map((type) => ({ selectId: type.typeId, selectName: type.typeName, type })),
    isBlockHidden: true,
    async onComplete({ type }) {
      if (type.typeId !== currentTypeId && (await confirmChange())) onChange(type)
      PickerPopup.hide(picker)
    },
  })
}

const confirmChange = () =>
  confirm({
    title: '产品类型变更确认',
    message: '变更产品类型后，目前页面已填写的内容将会被清空，是否继续变更操作',
    cancelText: '放弃变更',
    confirmText: '确认变更',
  })
