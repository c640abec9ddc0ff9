// The face check. Its native module wraps a real-person verification SDK, which brings its own capture screens.
import { nativeModule } from './native'

const native = nativeModule<{
  init(): unknown
  start(verifyToken: string): Promise<unknown>
}>('RNQVRPVerify')

export const RPVerify = {
  /** Fails in a build without the SDK. */
  async init() {
    if (!native.init || !native.start) throw new Error('This build has no face check')
    await native.init()
  },

  /** Resolves when the capture has finished; only the server knows the verdict. Rejects when the user leaves it. */
  start: async (verifyToken: string) => void (await native.start?.(verifyToken)),
}
