import { useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { NavigationService } from '@/navigation/NavigationService'
import { Toast } from '@/overlays/Toast'

/** Closes the screen with a toast for a user who may not use it. */
export function useSendBack(isRefused: boolean, message: string) {
  const { key } = useRoute()

  useEffect(() => {
    if (!isRefused) return
    Toast.show({ message })
    NavigationService.back(key)
  }, [isRefused, key, message])
}
