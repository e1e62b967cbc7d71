import { createAudioPlayer } from 'expo-audio'
import type { PlayMusic } from './types'

export const playMusic: PlayMusic = address => {
  const player = createAudioPlayer(address)
  player.loop = true
  let isWanted = true
  const watching = player.addListener('playbackStatusUpdate', ({ error, playing }) => {
    if (error) console.warn('远程文件播放失败')
    // Music that played when the app was left is started again by the library, although it was paused since.
    if (playing && !isWanted) player.pause()
  })
  player.play()
  return {
    pause() {
      isWanted = false
      player.pause()
    },
    resume() {
      isWanted = true
      player.play()
    },
    release() {
      watching.remove()
      player.pause()
      player.remove()
    },
  }
}
