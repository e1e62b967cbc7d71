import type { ComponentType } from 'react'
import { ContactsStandIn } from './ContactsStandIn'
import { PayStandIn } from './PayStandIn'
import { WechatStandIn } from './WechatStandIn'

/** The sheets that play the part of other apps. */
export const standInLayers: ComponentType[] = [WechatStandIn, PayStandIn, ContactsStandIn]
