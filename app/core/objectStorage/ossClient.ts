import type { StorageCredentials } from '../calls/media'
import { STORAGE_DOMAIN } from '../config'
import { headersOfFile } from '../contentType'
import { counted } from '../openRequests'
import { sendFile } from '../sendFile'
import { authorizationOf, pathOfObject } from './signature'

/** The storage reads `20250131T235959Z`. */
const storageTime = (now: Date) => `${now.toISOString().replace(/[-:]|\.\d+/g, '')}`

const bucketAddress = ({ bucket, region }: StorageCredentials) =>
  `https://${bucket}.${region}${STORAGE_DOMAIN}`

/** What the stored addresses begin with. */
export const baseAddress = (credentials: StorageCredentials): string =>
  (credentials.domain || bucketAddress(credentials)).replace(/\/+$/, '')

/** The client of the object storage. */
export const ossClient = {
  async uploadObjectAsync(
    credentials: StorageCredentials,
    sourceFile: string,
    ossFile: string,
    onProgress?: (currentSize: number, totalSize: number) => void,
  ): Promise<void> {
    const headers: Record<string, string> = {
      ...headersOfFile(sourceFile),
      'x-oss-content-sha256': 'UNSIGNED-PAYLOAD',
      'x-oss-date': storageTime(new Date()),
      'x-oss-security-token': credentials.securityToken,
    }
    const { region, bucket } = credentials
    headers.authorization = authorizationOf(
      { verb: 'PUT', region, bucket, key: ossFile, headers },
      credentials,
    )
    const endpoint = STORAGE_DOMAIN ? bucketAddress(credentials) : baseAddress(credentials)
    const address = `${endpoint}/${pathOfObject(ossFile)}`
    const { status } = await counted(sendFile(sourceFile, address, { verb: 'PUT', headers, onProgress }))
    if (status !== 200) throw new Error(`object storage: ${status}`)
  },
}
