import { type RecorderState, type RecordingOptions, RecordingPresets, useAudioRecorder } from 'expo-audio'
import { useEffect, useRef, useState } from 'react'
import { askForMicrophone } from '../../core/native/microphone'
import { openSetting } from '../../core/permissionPrompt'
import { AlertDialog } from '../../core/utils/alerts'

/** AAC in an MPEG-4 container, which is what other clients play. A browser records WebM. */
const SETTINGS: RecordingOptions = {
  ...RecordingPresets.HIGH_QUALITY,
  extension: '.aac',
  sampleRate: 44_100,
  numberOfChannels: 2,
  bitRate: 32_000,
}

const askForPermission = () => AlertDialog('温馨提示', '请前往设置开启录音权限', openSetting)

/** A browser's recording has no name, and its upload needs one. */
const named = (uri: string, time: number) => (uri.startsWith('blob:') ? `${uri}#audio_${time}.weba` : uri)

export interface Recording {
  uri: string | null
  /** Whole seconds until `stop` was called. A recording that has failed counts them from `start`. */
  seconds: number
  /** The microphone is refused, which a dialog has told the user. */
  isRefused?: boolean
}

/** One recording at a time. It asks for the microphone when it is first used in a component, unless its caller does. */
export const useVoiceRecorder = ({ asksFirst = true } = {}) => {
  const recorder = useAudioRecorder(SETTINGS)
  const allowed = useRef<Promise<boolean>>(Promise.resolve(true))
  const isRefused = useRef(false)
  /** The user has not ended the recording yet. */
  const isWanted = useRef(false)
  /** Resolves to the time at which the recorder began, or to null when it was stopped before. */
  const started = useRef<Promise<number | null>>(null)
  const pressedAt = useRef(0)

  const [ask] = useState(() => () => {
    allowed.current = askForMicrophone()
    allowed.current.then(granted => {
      isRefused.current = !granted
      if (!granted) askForPermission()
    })
  })
  useEffect(() => {
    if (asksFirst) ask()
  }, [asksFirst, ask])

  const begin = async () => {
    if (!(await allowed.current) || !isWanted.current) return null
    try {
      await recorder.prepareToRecordAsync()
      recorder.record()
      return Date.now()
    } catch (error) {
      // A recorder that was prepared refuses to be prepared again until it is stopped.
      await recorder.stop().catch(() => undefined)
      throw error
    }
  }

  return {
    /** Answers whether a recording begins, which may have to wait for the microphone. */
    start(): boolean {
      if (started.current) return false
      // The user may have allowed it in the settings meanwhile.
      if (isRefused.current) ask()
      isWanted.current = true
      pressedAt.current = Date.now()
      started.current = begin()
      // `stop` reports it.
      started.current.catch(() => undefined)
      return true
    },

    async stop(): Promise<Recording> {
      const released = Date.now()
      isWanted.current = false
      const secondsSince = (time: number) => Math.floor((released - time) / 1000)
      try {
        const since = await started.current
        if (!since) return { uri: null, seconds: 0, isRefused: isRefused.current }
        const outcome: unknown = await recorder.stop()
        // Android names no file where the microphone has given nothing, but still has its address.
        const isEmpty = outcome && !(outcome as Partial<RecorderState>).url
        return {
          uri: !isEmpty && recorder.uri ? named(recorder.uri, since) : null,
          seconds: secondsSince(since),
        }
      } catch (error) {
        console.warn('the recording has failed', error)
        return { uri: null, seconds: secondsSince(pressedAt.current) }
      } finally {
        started.current = null
      }
    },
  }
}
