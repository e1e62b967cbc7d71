import { createAudioPlayer } from 'expo-audio'
import type { PlayMusic } from './types'

export const playMusic: PlayMusic = address => {
  const player = createAudioPlayer(address)
  player.loop = true
  const watching = player.addListener(
    'playbackStatusUpdate',
    ({ error }) => error && console.warn('远程文件播放失败'),
  )
  player.play()
  return {
    pause: () => player.pause(),
    resume: () => player.play(),
    release() {
      watching.remove()
      player.pause()
      player.remove()
    },
  }
}
