import { useSelector } from 'react-redux'
import type { RootState } from '@/slices'

export { useDispatch } from 'react-redux'

/** Reads from the store. The selector must give the same reference for the same state. */
export const useStore = useSelector.withTypes<RootState>()
