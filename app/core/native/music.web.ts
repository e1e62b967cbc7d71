import type { PlayMusic } from './types'

/** A browser may refuse sound until the page has been touched; the music then starts at the first touch. */
export const playMusic: PlayMusic = address => {
  const audio = new Audio(address)
  audio.loop = true
  let isWanted = true
  const resume = () => {
    isWanted = true
    if (audio.error) audio.load()
    audio.play().catch(({ name }) => {
      if (name === 'NotAllowedError' && isWanted)
        addEventListener('pointerup', resume, { once: true, capture: true })
      else if (name === 'NotSupportedError') console.warn('远程文件播放失败')
    })
  }
  const pause = () => {
    isWanted = false
    removeEventListener('pointerup', resume, { capture: true })
    audio.pause()
  }
  resume()
  return { pause, resume, release: pause }
}
