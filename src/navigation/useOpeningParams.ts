import { CommonActions, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'

/**
 * The optional parameters that the screen's current record was opened with. `navigate` merges parameters into an open
 * screen, so the next record would inherit them: they are taken off the route and kept here.
 *
 *     const { isAutoPlay } = useOpeningParams(courseId, route.params, ['isAutoPlay'])
 */
export function useOpeningParams<Params, Name extends keyof Params>(
  recordId: number | undefined,
  params: Params,
  names: readonly Name[],
): Pick<Params, Name> {
  const navigation = useNavigation()
  const [opening, setOpening] = useState({ recordId, params })
  const givenNames = names.filter((name) => params[name] !== undefined)

  useEffect(() => {
    if (givenNames.length === 0) return
    navigation.dispatch(CommonActions.setParams(Object.fromEntries(givenNames.map((name) => [name, undefined]))))
  })

  const isOpenedAgain = recordId !== opening.recordId || (givenNames.length > 0 && params !== opening.params)
  if (!isOpenedAgain) return opening.params
  setOpening({ recordId, params })
  return params
}
