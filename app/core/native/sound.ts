// biome-ignore lint/style/noRestrictedImports: this is where players are released
import { type AudioSource, type AudioStatus, createAudioPlayer } from 'expo-audio'

export interface Sound {
  play(): void
  pause(): void
  /** Plays from the beginning. */
  restart(): void
  /** Ends the sound and frees its player. Further calls do nothing. */
  release(): void
}

interface Options {
  repeat?: boolean
  onStatus?: (status: AudioStatus) => void
}

/**
 * Opens a sound, which has to be released in the end. Android gives an app some 40 players: once they are used up, all
 * further sounds stay silent.
 */
export const openSound = (
  source: AudioSource,
  { repeat = false, onStatus = () => {} }: Options = {},
): Sound => {
  const player = createAudioPlayer(source)
  player.loop = repeat
  let hasFailed = false
  const watching = player.addListener('playbackStatusUpdate', status => {
    if (status.error) hasFailed = true
    onStatus(status)
  })
  let isOpen = true
  // A player that was released throws at every call.
  const whileOpen = (work: () => void) => () => {
    if (isOpen) work()
  }
  const play = () => {
    // A player that could not load its sound stays silent until it gets it anew.
    if (hasFailed) player.replace(source)
    hasFailed = false
    player.play()
  }
  return {
    play: whileOpen(play),
    pause: whileOpen(() => player.pause()),
    restart: whileOpen(() => {
      player.seekTo(0)
      play()
    }),
    release: whileOpen(() => {
      isOpen = false
      watching.remove()
      player.pause()
      // `remove` only keeps `expo-audio` from playing it again when the app comes back. `release` frees it.
      player.remove()
      player.release()
    }),
  }
}
