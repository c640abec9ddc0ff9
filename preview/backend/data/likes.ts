import type { LikeType } from '@/slices/commentKinds'
import { personalMemory } from '../memory'
import { scatter } from '../samples'
import { people, type Person } from './people'

const liked = personalMemory(() => new Set<string>())

export function setLike(person: Person, likeType: LikeType, id: number | string, isLike: boolean) {
  if (isLike) liked(person).add(`${likeType}/${id}`)
  else liked(person).delete(`${likeType}/${id}`)
}

/** The likes of anything: those that it has from the start, and those given since. */
export function likesOf(likeType: LikeType, id: number, viewer?: Person, fromStart = scatter(id, 0, 180)) {
  const likes = (person: Person) => liked(person).has(`${likeType}/${id}`)
  return { likeCount: fromStart + people().filter(likes).length, isLike: viewer !== undefined && likes(viewer) }
}
