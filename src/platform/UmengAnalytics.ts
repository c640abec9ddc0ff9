import { os } from './device'
import { nativeModule } from './native'
import { quietly } from './quietly'

const native = nativeModule<{
  init(): Promise<void> | void
  onEventWithMap(eventId: string, attributes: Record<string, string>): void
  onPageBegin(page: string): void
  onPageStart(page: string): void
  onPageEnd(page: string): void
}>('UMAnalyticsModule')

export const UmengAnalytics = {
  init: async () => native.init?.(),
  onEventWithMap: (eventId: string, attributes: Record<string, string>) =>
    void quietly(() => native.onEventWithMap?.(eventId, attributes)),
  onPageStart: (page: string) => void quietly(() => native[os === 'ios' ? 'onPageBegin' : 'onPageStart']?.(page)),
  onPageEnd: (page: string) => void quietly(() => native.onPageEnd?.(page)),
}
