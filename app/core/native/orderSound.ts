// biome-ignore lint/style/noRestrictedImports: `release` below frees it
import { createVideoPlayer, type VideoPlayer } from 'expo-video'

let player: VideoPlayer | undefined

/** Tells the seller by ear that an order was paid, or that a gift has come. */
export const orderSound = {
  play() {
    if (!player) {
      player = createVideoPlayer(require('../../../assets/order.mp3'))
      // A sound of expo-audio would pause the video that plays, and nothing would play it on.
      player.audioMixingMode = 'mixWithOthers'
    }
    player.currentTime = 0
    player.play()
  },
  release() {
    player?.release()
    player = undefined
  },
}
