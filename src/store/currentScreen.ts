let current: string | undefined
let previous: string | undefined

export const setCurrentScreen = (route?: string) => void (current = route)
export const getCurrenSrceen = () => current

export const setPrevScreen = (route?: string) => void (previous = route)
export const getPrevScreen = () => previous
