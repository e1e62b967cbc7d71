import { get, gives, givesOrNull, REMOTE_URL } from '../call'

/** Temporary credentials of the object storage. */
export interface StorageCredentials {
  accessKeyId: string
  accessKeySecret: string
  securityToken: string
  region: string
  bucket: string
  /** Base address of stored objects; without it the bucket's own. */
  domain?: string
}

/** The only answer of the picture check that lets a picture pass. */
export const PICTURE_ALLOWED = 1

export const mediaCalls = {
  ossSts: get(`${REMOTE_URL}/storage/credentials`, () => ({}), givesOrNull<StorageCredentials>),
  /** 1 lets the picture pass. Every caller passes scene 2. */
  scanImageFlag: get(
    `${REMOTE_URL}/storage/picture/check`,
    (url: string, scene: number) => ({ url, scene }),
    gives<number>,
  ),
  /** Status 1 with an address: the video exists in a form that every phone plays. */
  converInfo: get(
    `${REMOTE_URL}/video/converted`,
    (url: string) => ({ url }),
    gives<{ status: number; desUri?: string }>,
  ),
  /** Has a video prepared for playing; `gifUri` is a moving preview, once there is one. */
  convert_vod_info: get(
    `${REMOTE_URL}/video/prepare`,
    (url: string) => ({ url }),
    gives<{ gifUri?: string }>,
  ),
}
