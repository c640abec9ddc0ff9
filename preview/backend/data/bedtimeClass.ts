import type { BedtimeCategory, BedtimeLesson } from '@/api/answers/article'
import { pick, times } from '../samples'
import { about, glossary, lessonTitles } from './articleTexts'

export const bedtimeCategories: readonly BedtimeCategory[] = glossary.map(([name], index) => ({
  categoryId: index + 1,
  name,
}))

/** Newest first, with the categories in turn. Their ids run from 7001. */
export const bedtimeLessons: readonly BedtimeLesson[] = times(
  glossary.flatMap(([, terms]) => [...terms]).length,
  (index) => {
    const [categoryName, terms] = pick(glossary, index)
    const round = Math.floor(index / glossary.length)
    const title = about(pick(terms, round), pick(lessonTitles, index + round))
    return { bedtimeClassId: 7001 + index, title, categoryName }
  },
)
