import type { Action, ActionKind } from './catalog'
import { deepMerge, type Patch } from './merge'

type Handler<State, Payload> = (state: State, payload: Payload) => State

/** One handler for the action's normal form, and one for the error form of a failed request. Each may be left out. */
interface Pair<State, Payload, About> {
  next?: Handler<State, Payload>
  throw?: Handler<State, Error & About>
}

type Case<State> = readonly [type: string, handle: (state: State, action: Partial<Action>) => State]

export type On<State> = <Payload, About>(
  kind: ActionKind<Payload, About>,
  handler: NoInfer<Handler<State, Payload> | Pair<State, Payload, About>>,
) => Case<State>

/** A slice is its initial state and a list of handlers. */
export function slice<State>(initial: State, cases: (on: On<State>) => Case<State>[]) {
  const on: On<State> = ({ type }, handler) => {
    const { next, throw: fail } = typeof handler === 'function' ? { next: handler } : handler
    return [
      type,
      (state, { payload, error }) => {
        const handle = error ? fail : next
        return handle ? handle(state, payload as never) : state
      },
    ]
  }
  const handlers = new Map(cases(on))
  return (state: State = initial, action: { type: string }): State =>
    handlers.get(action.type)?.(state, action) ?? state
}

declare const row: unique symbol

/** A slice that holds records by id beside its flags. */
export type Keyed<Flags, Row> = Flags & { readonly [row]?: Row }

export const entry = <Flags, Row>(slice: Keyed<Flags, Row>, id: number | string) =>
  (slice as { readonly [id: string]: Row | undefined })[id]

/** Records by their id. */
export type ById<Row> = { readonly [id: string]: Row | undefined }

/** Deep-merges each patch into the record of its id. */
export const mergeEntries = <Flags extends object, Row>(slice: Keyed<Flags, Row>, patches: ById<Patch<NoInfer<Row>>>) =>
  deepMerge<object>(slice, patches) as Keyed<Flags, Row>

export const keyBy = <Row>(rows: readonly Row[], id: keyof Row): ById<Row> =>
  Object.fromEntries(rows.map((row) => [row[id], row]))
