import { useEffect, useRef } from 'react'
import { NavigationService } from '@/navigation/NavigationService'

/** Gives a function that closes an order's page, unless a push has brought another order to it since. */
export function useLeaveOrder(pageKey: string, orderId: string) {
  const shownId = useRef(orderId)

  useEffect(() => {
    shownId.current = orderId
  }, [orderId])

  return () => {
    if (shownId.current === orderId) NavigationService.back(pageKey)
  }
}
