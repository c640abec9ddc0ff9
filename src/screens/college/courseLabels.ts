/*
 * Turns a course's price and lesson count into the labels of the college screens; the price rules
 * themselves come from the courses feature.
 */
import type { Course } from '@/api/answers/course'
import { handlePrice } from '@/features/courses/course'
import { coins, currentPriceE2, priceLabel, type Priced } from '@/features/courses/price'

type Counted = Pick<Course, 'isKeepUpdating' | 'lessonCount'>

export const isFree = ({ isDiscount, discountPriceE2, priceE2 }: Priced) =>
  handlePrice(isDiscount, discountPriceE2, priceE2) === 0

export const buyLabel = (course: Priced) => `${priceLabel(currentPriceE2(course))}购买`

export const fullPriceLabel = ({ priceE2 }: Priced) => `原价${coins(priceE2)}`

export const keepsUpdating = ({ isKeepUpdating }: Counted) => isKeepUpdating === 'KEEP_UPDATING'

/**
 * With 12 lessons it reads 共12讲, or 已更新12讲 while lessons are still being added. A missing count
 * reads 0.
 */
export const lessonCountLabel = (course: Counted) =>
  `${keepsUpdating(course) ? '已更新' : '共'}${course.lessonCount ?? 0}讲`

export const MOTTO = '不用重来就会快  可以积累才是多'
