export type Action<Payload = unknown> = { type: string; payload: Payload; error?: true }

declare const carries: unique symbol

/** An action as slices and workers see it: its type, and the payload types of its normal and error forms. */
export interface ActionKind<Payload = unknown, About = unknown> {
  readonly type: string
  readonly [carries]?: { payload: Payload; failure: Error & About }
}

interface Creator<Args extends unknown[], Payload, About = unknown> extends ActionKind<Payload, About> {
  /** An Error in place of the arguments creates the error form. */
  (...args: Args): Action<Payload>
}

type Declaration<Created> = (type: string) => Created

const declare =
  <Created>(build: (...args: never[]) => unknown): Declaration<Created> =>
  (type) => {
    function create(...args: never[]) {
      const [failure]: unknown[] = args
      if (failure instanceof Error) return { type, payload: failure, error: true }
      const payload = build(...args)
      return payload === undefined ? { type } : { type, payload }
    }
    return Object.assign(create, { type, toString: () => type }) as Created
  }

type OneArgument<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload]

/** An action whose argument is its payload. `About` is what its error form carries: which of several lists failed. */
export const of = <Payload = undefined, About = unknown>() =>
  declare<Creator<OneArgument<Payload | (Error & About)>, Payload, About>>((payload) => payload)

/** An action that builds its payload from its arguments. */
export const from = <Args extends unknown[], Payload>(build: (...args: Args) => Payload) =>
  declare<Creator<Args | [failure: Error], Payload>>(build)

type Declarations = Record<string, Record<string, Declaration<unknown>>>

type Catalog<Declared extends Declarations> = {
  readonly [Space in keyof Declared]: { readonly [Name in keyof Declared[Space]]: ReturnType<Declared[Space][Name]> }
}

const upperSnake = (name: string) => name.replace(/[A-Z]/g, '_$&').toUpperCase()

const mapValues = <From, To>(record: Record<string, From>, map: (value: From, key: string) => To) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, map(value, key)]))

/** Gives every action its type text: `fetchHomeList` of `home` is `HOME/FETCH_HOME_LIST`. */
export const catalog = <Declared extends Declarations>(declared: Declared) =>
  mapValues(declared, (actions, space) => {
    const prefix = upperSnake(space)
    return mapValues(actions, (create, name) => create(`${prefix}/${upperSnake(name)}`))
  }) as Catalog<Declared>

/** The payload of a set action's error form. `about` is usually the request: it tells the slice which list failed. */
export const failed = <About extends object>(about: About) => Object.assign(new Error('接口请求失败'), about)

export const requestFailed: Error = failed({})
