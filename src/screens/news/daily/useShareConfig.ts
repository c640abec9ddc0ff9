import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import type { ShareConfigType, UserShareConfig } from '@/api/answers/ifa'
import { callApiBase, mainApi, submitApi, type CallFlags } from '@/api/client'
import { textOf } from '@/platform/webPage'

type ShareConfig = Required<UserShareConfig>

const noConfig: ShareConfig = { iconType: '', startTitle: '' }

/** Replaces the whole record. */
export const saveShareConfig = (configType: ShareConfigType, config: ShareConfig) =>
  submitApi(mainApi.article.set_share_config, { params: { config: { configType, ...config } }, showLoading: false })

/** An edition's share settings, read from the server whenever the screen gets the focus. */
export function useShareConfig(configType: ShareConfigType) {
  const [config, setConfig] = useState(noConfig)
  /** The last read, which gives nothing when it has failed. */
  const lastRead = useRef<Promise<ShareConfig | undefined>>(undefined)

  const read = useCallback(
    (flags?: CallFlags) => {
      const call = { params: { configType }, showToast: true, ...flags }
      const reading = callApiBase(mainApi.article.get_share_config, call).then(({ data: body }) => {
        if (body?.code !== 0) return undefined
        // There is no record before the first save.
        const { iconType, startTitle } = body.data ?? {}
        const stored = { iconType: textOf(iconType) ?? '', startTitle: textOf(startTitle) ?? '' }
        if (lastRead.current === reading) setConfig(stored)
        return stored
      })
      lastRead.current = reading
      return reading
    },
    [configType],
  )

  useFocusEffect(useCallback(() => void read(), [read]))

  return {
    config,
    /** What a save must start from, so that it keeps the other setting. It asks again after a failed read. */
    getStored: async () => (await lastRead.current) ?? read({ showLogin: true }),
    /** Shows the change at once. If the server refuses it, the next read brings the old value back. */
    save(changed: ShareConfig) {
      setConfig(changed)
      lastRead.current = Promise.resolve(changed)
      return saveShareConfig(configType, changed)
    },
  }
}
