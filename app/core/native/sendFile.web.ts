import { sendBody } from './sendBody'
import type { SendFile } from './types'

export const sendFile: SendFile = async (uri, address, sending) =>
  sendBody(await (await fetch(uri)).blob(), address, sending)
