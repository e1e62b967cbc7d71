import { d } from '../state'

/** Whether sharing with WeChat is offered: the phone had it when the client started. */
export const wxEnable = (): boolean => d.wxInstalled === true
