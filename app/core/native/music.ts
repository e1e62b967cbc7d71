import { openSound } from './sound'
import type { PlayMusic } from './types'

export const playMusic: PlayMusic = address => {
  let isWanted = true
  const sound = openSound(address, {
    repeat: true,
    onStatus({ error, playing }) {
      if (error) console.warn('远程文件播放失败')
      // Music that played when the app was left is started again by `expo-audio`, although it was paused since.
      if (playing && !isWanted) sound.pause()
    },
  })
  sound.play()
  return {
    pause() {
      isWanted = false
      sound.pause()
    },
    resume() {
      isWanted = true
      sound.play()
    },
    release: sound.release,
  }
}
