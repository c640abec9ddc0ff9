import { useState } from 'react'

/**
 * A number that changes when a link, a push or another screen leads back to this screen with parameters. As the `key`
 * of a tab view it opens the wanted tab again, also if the user has turned to another one since.
 */
export function useVisit(params: object) {
  const [visit, setVisit] = useState({ params, count: 0 })
  if (visit.params !== params) setVisit({ params, count: visit.count + 1 })
  return visit.count
}
