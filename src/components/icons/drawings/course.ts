import { chevronDown, chevronRight, chevronUp, dot, play, pointerUp, soundBars } from '@/components/icons/glyphs'
import { mdi } from '@/components/icons/glyphs.generated'
import { badge, playButton, spotted, tag } from '@/components/icons/motifs'
import { blue, cream, dark, grey, orange, red, shade, sky, white, yellow } from '@/components/icons/palette'
import { line, picture, plain, words } from '@/components/icons/parts'

/** Courses, their lessons and their homework. */
export const courseIcons = {
  book: badge(mdi.bookOpenBlankVariantOutline, yellow, dark),
  clockIn: plain(mdi.calendarCheckOutline),
  coursePlay: playButton(shade),
  freeBtn: tag('免费', 64, orange, white, 15),
  goClockIn: plain(mdi.calendarCheckOutline, blue),
  quickBuyBtn: tag('立即购买', 112, yellow, dark, 15),
  remain: plain(mdi.timerSand, orange),
  timeLimit: tag('限时', 56, red),
  writeAssignment: plain(mdi.noteEditOutline),

  course_arrow: plain(chevronRight, grey),
  course_audioBtn: plain(mdi.playCircleOutline),
  course_audioPlay: plain(mdi.playCircleOutline, blue),
  course_audioPlayGray: plain(mdi.playCircleOutline, grey),
  course_audioPlaying: plain(soundBars, blue),
  course_audioTag: tag('音频', 54, sky, blue),
  course_btnArrow: plain(chevronRight, white),
  course_comment: plain(mdi.messageProcessingOutline),
  course_contentIcon: spotted(mdi.fileDocumentOutline),
  course_discount: tag('特惠', 56, orange),
  course_dot: plain(dot, yellow),
  course_downArrow: plain(chevronDown, grey),
  course_emptyStar: plain(mdi.star, '#DDD'),
  course_free: plain(mdi.playBoxOutline),
  course_freeTry: plain(mdi.playCircleOutline, orange),
  course_lectureNotes: plain(mdi.fileDocumentOutline, grey),
  course_microCourse: tag('微课', 56, cream, dark),
  course_note: plain(mdi.bookOpenBlankVariantOutline),
  course_play: playButton(yellow, dark),
  course_playIcon: plain(play, white),
  course_playIcon2: playButton(yellow, dark),
  course_refresh: plain(mdi.replay, white),
  course_settings: plain(mdi.cogOutline, white),
  course_sort: picture(
    42,
    42,
    line('M9 2h24q7 0 7 7v24q0 7-7 7H9q-7 0-7-7V9q0-7 7-7z', dark, 3, '#F9F9F9'),
    words('荐', 21, 21, 24, dark),
  ),
  course_star: plain(mdi.star, yellow),
  course_tips: plain(mdi.informationOutline, grey),
  course_triangle: plain(pointerUp, orange),
  course_upArrow: plain(chevronUp, grey),
  course_videoPlay: playButton(shade),
  course_videoTag: tag('视频', 54, '#FFECE4', orange),
}
