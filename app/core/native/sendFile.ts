import { File, UploadType } from 'expo-file-system'
import type { SendFile } from './types'

export const sendFile: SendFile = (uri, address, { verb, headers, signal, onProgress }) =>
  new File(uri).upload(address, {
    httpMethod: verb,
    uploadType: UploadType.BINARY_CONTENT,
    headers,
    signal,
    onProgress: ({ bytesSent, totalBytes }) => onProgress?.(bytesSent, totalBytes),
  })
