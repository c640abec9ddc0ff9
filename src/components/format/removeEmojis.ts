/*
 * Strips emoji from a text; the one global pattern can be shared because `replace` starts from
 * index 0 each time.
 */
import emojiRegex from 'emoji-regex'

const EMOJI = emojiRegex()

export const removeEmojis = (text = '') => text.replace(EMOJI, '')
