import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** Values of `onPushEvent`. After `ban` the client checks whether the room is banned, while the push may go on. */
export const PUSH_STATUS = { started: 1, failed: 4, ban: 10, poorNetwork: 14 } as const
export const PLAY_STATUS = { playing: 1, ended: 4 } as const

/** The lower video quality; any other value is the high one. */
export const LOW_QUALITY = 1
export const HIGH_QUALITY = 2

/** The beauty filter. Levels run from 0 to 9. */
export interface Beauty {
  /** The preset: 0 smooth, 1 natural, 2 hazy. */
  style: number
  beautyLevel: number
  whitenessLevel: number
  ruddyLevel: number
}

type None = Record<string, never>

/**
 * The commands of the host application's live module, with their parameters. `startPreview` and `startPlay`
 * use the view that stands when they come: each new view gets a command of its own.
 */
export interface LiveCommands {
  startPreview: None
  setBeautyFilter: Beauty
  startPush: { url: string; type: 1 }
  setVideoQuality: { quality: number }
  pausePusher: None
  resumePusher: None
  stopPush: { bool: true }
  stopPreview: { bool: true }
  startPlay: { url: string; type: 1 }
  stopPlay: { bool: true }
}

export interface LiveModule {
  jsToJava<Name extends keyof LiveCommands>(
    command: Name,
    params: LiveCommands[Name],
    callback: () => void,
  ): void
}

export interface LiveViewProps {
  style?: StyleProp<ViewStyle>
  onClick?: () => void
}

export type Handlers = { [Name in keyof LiveCommands]?: (params: LiveCommands[Name]) => unknown }

/** A replacement for the live module where the host application is missing. */
export interface Substitute extends LiveModule {
  PushView: ComponentType<LiveViewProps>
  PlayView: ComponentType<LiveViewProps>
}
