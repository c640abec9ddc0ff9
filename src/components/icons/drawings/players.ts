/*
 * Maps player states and actions to drawings, sharing one start and one pause button among eight
 * names. The prefixes differ in meaning: `audio_play` holds the pause button, but `freeAudio_play`
 * holds the start button, so names can't be swapped between them.
 */
import { chevronDown, cross, pause, play, shareOut, soundBars } from '@/components/icons/glyphs'
import { mdi } from '@/components/icons/glyphs.generated'
import { onDisc, pauseButton, playButton, playRing, removeButton } from '@/components/icons/motifs'
import { dark, gold, grey, orange, slate, white, yellow } from '@/components/icons/palette'
import { line, picture, plain, stamp, words } from '@/components/icons/parts'

/**
 * The caller gives the width because nothing measures the text: '1.25x' gets 66 and is placed at
 * 33, the shorter labels get 52 and 26.
 */
const speed = (text: string, width: number) => picture(width, 35, words(text, width / 2, 17.5, 22, dark))
/**
 * `turn` holds both the arc and its arrowhead; the two callers mirror each other around the same
 * '10'.
 */
const skip = (turn: string) => picture(48, 48, line(turn, dark), words('10', 24, 26.5, 16, slate))

/**
 * Shown while audio is stopped.
 */
const startAudio = playButton(yellow, dark)
/**
 * Takes the same colours as `startAudio`, so a press changes only the symbol.
 */
const pauseAudio = pauseButton(yellow, dark)

/** The audio and video players. */
export const playerIcons = {
  // These are named after the player's state, and show what a press will do: "play" is the button that pauses.
  audio_audioBtnPlay: pauseAudio,
  audio_audioBtnStop: startAudio,
  audio_play: pauseAudio,
  audio_stop: startAudio,
  video_pause: plain(play, white),
  video_pause2: plain(play, white),
  video_play: plain(pause, white),

  audioPlayIdle: plain(play, gold),
  audio_arrowDown: plain(chevronDown),
  audio_back: skip('M5 20a20 20 0 1 0 19-14h-6M22 1.5L17.5 6l4.5 4.5'),
  audio_btnPlaying: onDisc(soundBars, yellow, dark, 20),
  audio_btnUnPlay: playRing(grey),
  audio_btnUnPlayAudition: playRing(orange),
  audio_close: removeButton,
  audio_close1: plain(cross),
  audio_forward: skip('M43 20A20 20 0 1 1 24 6h6M26 1.5L30.5 6 26 10.5'),
  audio_playerPlay: plain(play),
  audio_playerStop: plain(pause),
  audio_repeatAll: plain(mdi.repeat),
  audio_repeatSingle: picture(
    48,
    48,
    stamp(mdi.repeat, 24, 24, 46, dark, { stroke: dark, strokeWidth: 0.1 }),
    words('1', 24, 24, 16, slate),
  ),
  audio_share: plain(shareOut),
  audio_speed_1: speed('1.0x', 52),
  audio_speed_2: speed('1.25x', 66),
  audio_speed_3: speed('1.5x', 52),
  audio_speed_4: speed('2.0x', 52),

  freeAudio_close: plain(cross, grey),
  freeAudio_pause: pauseAudio,
  freeAudio_play: startAudio,
  freeAudio_start: startAudio,
  freeAudio_stop: pauseAudio,

  video_full: plain(mdi.fullscreen, white),
  video_next: plain(mdi.skipNext, white),
  video_replay: plain(mdi.replay, white),
  video_warn: plain(mdi.alertCircleOutline, white),
}
