let player: HTMLAudioElement | undefined

/** A browser may refuse sound before the first touch: then the notice stays silent. */
export const orderSound = {
  play() {
    player ??= new Audio(require('../../../assets/order.mp3'))
    player.currentTime = 0
    player.play().catch(() => undefined)
  },
  release() {
    player?.pause()
    player = undefined
  },
}
