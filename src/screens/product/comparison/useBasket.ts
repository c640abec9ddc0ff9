import { useEffect, useEffectEvent, useState } from 'react'
import type { Id } from '@/api/answers/common'
import type { InsureListItem } from '@/api/answers/product'
import { idParam, textParam } from '@/navigation/params'
import type { Routes } from '@/navigation/routes'
import { isSameId } from '@/slices/paging'
import { addContrastChange, EContrastAction } from './contrastChange'

export interface BasketEntry {
  readonly insureId: Id
  readonly insureName: string
  readonly insureType?: string
}

/** The first product fixes the type, and for dividend insurance also the kind of dividend. */
interface Basket {
  readonly entries: readonly BasketEntry[]
  readonly insureType?: string
  readonly dividendType?: string
}

const EMPTY: Basket = { entries: [] }

function basketOf(params: Routes['Contrast']): Basket {
  const insureId = idParam(params.insureId)
  const insureName = textParam(params.insureName)
  const insureType = textParam(params.insureType)
  const entries = insureId !== undefined && insureName ? [{ insureId, insureName, insureType }] : []
  return { entries, insureType, dividendType: textParam(params.dividendType) }
}

/** The products to compare. They follow the changes that the user makes in the table of a running comparison. */
export function useBasket(params: Routes['Contrast']) {
  const [basket, setBasket] = useState(() => basketOf(params))

  function add(product: InsureListItem) {
    const { insureType, dividendType } = product
    setBasket(({ entries }) => ({ entries: [...entries, product], insureType, dividendType }))
  }

  function remove(insureId: Id) {
    setBasket((current) => {
      const entries = current.entries.filter((entry) => !isSameId(entry.insureId, insureId))
      return entries.length > 0 ? { ...current, entries } : EMPTY
    })
  }

  const followTable = useEffectEvent((action: keyof typeof EContrastAction, product: InsureListItem) => {
    // A comparison that was reopened from the history has nothing to do with the basket.
    if (basket.entries.length === 0) return
    if (action === EContrastAction.Add) add(product)
    else remove(product.insureId)
  })
  useEffect(() => addContrastChange((action, product) => followTable(action, product)).remove, [])

  return { ...basket, add, remove, clear: () => setBasket(EMPTY) }
}
