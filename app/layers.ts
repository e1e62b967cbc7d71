import type { ComponentType } from 'react'
import { OverlayHost } from './component/dialogs/Overlay'
import { WeakNetworkAlert } from './component/dialogs/WeakNetworkAlert'
import { TopPush } from './component/topPush/TopPush'
import { RoomPasswordPopup } from './liveplay/password/RoomPasswordPopup'
import { NoticeAllAlert } from './notice/NoticeAllAlert'
import { standInLayers } from './standin/layers'
import { SwitchModeOverlay } from './switch/SwitchModeOverlay'

/** Layers that the client draws above all screens, in order. Features add theirs here. */
export const layers: ComponentType[] = [
  TopPush,
  NoticeAllAlert,
  SwitchModeOverlay,
  WeakNetworkAlert,
  OverlayHost,
  RoomPasswordPopup,
  ...standInLayers,
]
