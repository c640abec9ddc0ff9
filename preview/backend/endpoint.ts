import type { Answer } from '@/api/answers'
import type { BrioPath, MainPath } from '@/api/endpoints'
import type { Person } from './data/people'

/** The sender of a request. */
export interface Caller {
  /** The signed-in person, if there is one. */
  readonly viewer: Person | undefined
  /** The signed-in person. Without one, reading this refuses the request with "sign-in needed". */
  readonly me: Person
  /** A WeChat or Apple account that has proved itself, and is not signed in until it has a phone. */
  readonly unbound: Person | undefined
  startSession(person: Person): void
  endSession(): void
}

/** Each handler returns the response's payload, and declares what it reads of the request's body. */
export type Endpoints = {
  [Path in MainPath | BrioPath]?: (body: never, caller: Caller) => Answer<Path> | null
}

export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message)
  }
}

/** Ends the request with a failure's code and message. */
export function refuse(code: number, message: string): never {
  throw new Refusal(code, message)
}

/** The record that a request names, or a refusal. */
export const found = <Row>(row: Row | undefined, message = '内容不存在或已下架') => row ?? refuse(9000404, message)

export interface Paging {
  pageNo?: number
  pageSize?: number
}

export function pageOf<Row>(rows: readonly Row[], { pageNo = 1, pageSize = 10 }: Paging) {
  const end = pageNo * pageSize
  return { list: rows.slice(end - pageSize, end), total: rows.length, hasNext: end < rows.length }
}

/** Whether a request's list of ids, which may be texts, names this one. */
export const isAmong = (ids: readonly (number | string)[] | undefined, id: number) =>
  ids?.some((other) => Number(other) === id) ?? false

/** A page, with the cursor for the next one. */
export function cursorPageOf<Row>(rows: readonly Row[], { pageNo = 1, pageSize = 10 }: Paging) {
  return { ...pageOf(rows, { pageNo, pageSize }), pageNo: pageNo + 1, requestParameter: `after-${pageNo * pageSize}` }
}
