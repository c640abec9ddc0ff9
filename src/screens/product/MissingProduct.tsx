import { ErrorState } from '@/components/states/ErrorState'
import { GoneState } from '@/components/states/GoneState'
import { Waiting } from '@/components/states/Waiting'
import type { LoadStatus } from './useLoadStatus'

export const PRODUCT_GONE = '产品不存在或已下架'

/** Shown in place of a product whose record is not there, or not yet. */
export function MissingProduct({ status, onRetry }: { status: LoadStatus; onRetry(): void }) {
  if (status === 'loading') return <Waiting />
  if (status === 'failed') return <ErrorState text="加载失败，请稍后再试" onRetry={onRetry} />
  return <GoneState text={PRODUCT_GONE} />
}
