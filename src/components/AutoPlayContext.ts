import { createContext } from 'react'

/** `false` stops the carousels and tickers below: what is out of sight need not move. */
export const AutoPlayContext = createContext(true)
