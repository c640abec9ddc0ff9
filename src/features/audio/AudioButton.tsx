/*
 * Shows whether one lesson is playing and switches it between playing and paused. The state comes
 * from `AudioPlayerManager`, whose notices keep the button in step with the floating player when
 * something else starts or stops the lesson. A press first waits for the upgrade dialog, and does
 * nothing when that answers false.
 */
import { useEffect, useState } from 'react'
import Icon from '@/components/icons/Icon'
import { StyleSheet } from '@/components/StyleSheet'
import { Touchable } from '@/components/Touchable'
import { showCourseUpgradeDialog } from '@/features/updates/upgrade'
import type { PlayRequest } from './AudioPlayer'
import { AudioPlayerManager } from './AudioPlayerManager'

/** Plays and pauses one lesson in the floating player. Key it by the lesson's id. */
export function AudioButton({ audioData, courseLessons }: PlayRequest) {
  const { lessonId } = audioData
  // Reads the state for the first render, since the listener below hears only later notices.
  const [isPlaying, setPlaying] = useState(() => isPlayingLesson(AudioPlayerManager.getPlayStateInfo(), lessonId))

  useEffect(
    () => AudioPlayerManager.addPlayerStateListener((notice) => setPlaying(isPlayingLesson(notice, lessonId))).remove,
    [lessonId],
  )

  async function toggle() {
    if (!(await showCourseUpgradeDialog())) return
    if (isPlaying) AudioPlayerManager.stop()
    else AudioPlayerManager.play({ audioData, courseLessons })
    // Last, because the lesson that this one replaces sends a notice.
    setPlaying(!isPlaying)
  }

  return (
    <Touchable aria-label={isPlaying ? '暂停本节' : '播放本节'} style={styles.button} onPress={toggle}>
      <Icon name={isPlaying ? 'audio_audioBtnPlay' : 'audio_audioBtnStop'} size={styles.icon} />
    </Touchable>
  )
}

/**
 * Another lesson's playing counts as not playing here. Without a player both ids may be undefined
 * and so equal, but the missing `isPlaying` still gives false.
 */
const isPlayingLesson = (player: { lessonId?: number; isPlaying?: boolean }, lessonId?: number) =>
  player.lessonId === lessonId && Boolean(player.isPlaying)

const styles = StyleSheet.create({
  button: { width: '72px', height: '72px', alignItems: 'center', justifyContent: 'center' },
  icon: { width: '70px', height: '70px' },
})
