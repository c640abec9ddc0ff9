import type { IndustryTag } from '@/api/answers/community'
import { memory } from '../memory'
import { pick } from '../samples'
import { advisers, samplePeople } from './people'

export const industries: readonly IndustryTag[] = '银行 保险 券商 基金 资管 投行 信托 贷款 地产 其他'
  .split(' ')
  .map((tagName, index) => ({ tagId: index + 1, tagName }))

/** Each adviser's industry, by their uid. The sample promoter has not chosen one yet. */
export const industryByUid = memory(
  () =>
    new Map(
      advisers()
        .filter(({ uid }) => uid !== samplePeople.promoter)
        .map(({ uid }) => [uid, pick(industries, Number(uid))]),
    ),
)
