import { Toast } from '@/overlays/Toast'

/** A player closes with its user's session. Without a word, that would look like a fault. */
export const tellSessionEnded = () => void Toast.show({ message: '登录已失效，请重新登录后继续收听' })
