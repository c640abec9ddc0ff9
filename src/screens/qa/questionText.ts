import { EMOJI_PATTERN } from '@/components/format/emojiPattern'

export const MIN_QUESTION_LENGTH = 10
export const MAX_QUESTION_LENGTH = 100

const EMOJI_OR_SPACE = new RegExp(`${EMOJI_PATTERN.source}|\\s+`, 'g')

/** The question as it is sent: each emoji and each run of white space is one blank, and none stands at an end. */
export const cleanQuestion = (typed: string) => typed.replace(EMOJI_OR_SPACE, ' ').trim()
