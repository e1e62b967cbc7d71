import { sendBody } from './sendBody'
import type { SendFile } from './types'

/**
 * React Native reads the file as it sends it, through the same client as all other requests. The client of
 * expo-file-system waits a minute for each address that leads nowhere, as those of IPv6 do in some networks.
 */
export const sendFile: SendFile = (uri, address, sending) =>
  sendBody({ uri } as unknown as Blob, address, sending)
