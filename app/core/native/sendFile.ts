import { File, UploadType } from 'expo-file-system'
import type { SendFile } from './types'

export const sendFile: SendFile = (uri, address, { verb, headers, onProgress }) =>
  new File(uri).upload(address, {
    httpMethod: verb,
    uploadType: UploadType.BINARY_CONTENT,
    headers,
    onProgress: ({ bytesSent, totalBytes }) => onProgress?.(bytesSent, totalBytes),
  })
