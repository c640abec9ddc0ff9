/*
 * Renders a back and a close button side by side for a page's header. Back is left to the caller
 * through `onBack`, while closing comes from `useClosePage`, so the caller has no need to supply
 * it.
 */
import { Color } from '@/components/Color'
import { HeaderButton } from '@/components/headers/HeaderButton'
import { useClosePage } from '@/features/campaign/CampaignPage'

const BACK_SIZE = { width: '42px', height: '42px' } as const
const CLOSE_SIZE = { width: '32px', height: '32px' } as const

/** Back may stay inside the page; close always leaves the screen. */
export function BackAndClose({ onBack }: { onBack(): void }) {
  const close = useClosePage()
  const tint = Color.defaultTextColor

  return (
    <>
      <HeaderButton aria-label="返回" icon="back" iconSize={BACK_SIZE} tintColor={tint} onPress={onBack} />
      <HeaderButton aria-label="关闭" icon="close" iconSize={CLOSE_SIZE} tintColor={tint} onPress={close} />
    </>
  )
}
