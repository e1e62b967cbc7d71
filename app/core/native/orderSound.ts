import { type AudioPlayer, createAudioPlayer } from 'expo-audio'

let player: AudioPlayer | undefined

/** Tells the seller by ear that an order was paid. */
export const orderSound = {
  play() {
    player ??= createAudioPlayer(require('../../../assets/order.mp3'))
    player.seekTo(0)
    player.play()
  },
  release() {
    player?.remove()
    player = undefined
  },
}
