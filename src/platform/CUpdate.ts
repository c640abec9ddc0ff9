import { nativeModule, onNativeEvent } from './native'

export interface UpdateResult {
  code: number
  /** 1 for a full package, 2 for an incremental one. */
  successType?: number
}

/** Fetches, verifies and applies script bundles and, on Android, app packages. */
export const CUpdate = nativeModule<{
  checkUpdate(url: string): Promise<UpdateResult>
  /** Returns 0 only for a bundle whose digests all match. */
  update(url: string): Promise<UpdateResult>
  /** Returns 0 when a verified bundle waits to be applied. */
  getResult(): Promise<UpdateResult>
  applyBundle(): Promise<void>
  showRestartView(): void
  hideRestartView(): void
  downloadApk(url: string): Promise<{ filePath?: string } | undefined>
  installApk(filePath: string): Promise<void> | void
}>('CUpdate')

export const onDownloadProgress = (listener: (percent: number) => void) =>
  onNativeEvent<{ progress?: number | string } | undefined>('CUpdate', 'PROGRESS', (event) =>
    listener(parseInt(String(event?.progress)) || 0),
  )
