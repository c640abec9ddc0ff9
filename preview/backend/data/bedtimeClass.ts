/*
 * Derives as many lessons as the glossary has terms. A lesson's id encodes its position, so termOf
 * can work out the word from the id alone.
 */
import type { BedtimeCategory, BedtimeLesson } from '@/api/answers/article'
import { pick, times } from '../samples'
import { about, glossary, lessonTitles } from './articleTexts'

export const bedtimeCategories: readonly BedtimeCategory[] = glossary.map(([name], index) => ({
  categoryId: index + 1,
  name,
}))

const FIRST_ID = 7001

/** The word of the glossary that a lesson explains. */
export function termOf(bedtimeClassId: number): string {
  // With 5 categories, id 7008 would give index 7: the category is picked at 7, and its term at
  // floor(7 / 5) = 1.
  const index = bedtimeClassId - FIRST_ID
  const [, terms] = pick(glossary, index)
  return pick<string>(terms, Math.floor(index / glossary.length))
}

/** Newest first, with the categories in turn. */
export const bedtimeLessons: readonly BedtimeLesson[] = times(
  glossary.flatMap(([, terms]) => [...terms]).length,
  (index) => {
    const bedtimeClassId = FIRST_ID + index
    const [categoryName] = pick(glossary, index)
    // Rises by one after each pass through the categories, which shifts the choice of title.
    const round = Math.floor(index / glossary.length)
    const title = about(termOf(bedtimeClassId), pick(lessonTitles, index + round))
    return { bedtimeClassId, title, categoryName }
  },
)
