/** Layers that the client draws above all screens, in order. Features add theirs here. */
import type { ComponentType } from 'react'
import { WeakNetworkAlert } from './component/WeakNetworkAlert'
import { WechatStandIn } from './standin/WechatStandIn'
import { SwitchModeOverlay } from './switch/SwitchModeOverlay'

export const layers: ComponentType[] = [SwitchModeOverlay, WeakNetworkAlert, WechatStandIn]
