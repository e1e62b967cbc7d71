import { failed, isLost, succeeded, tell } from '../answer'
import type { Answer, Failure, Params, Success } from '../call'
import { mediaCalls, PICTURE_ALLOWED, type StorageCredentials } from '../calls/media'
import { emit } from '../events'
import { httpClient } from '../httpClient'
import { editPicture } from '../native/editPicture'
import { taken } from '../native/taken'
import { oneByOne, within } from '../pictureEdits'
import { service } from '../service'
import { storage } from '../storage'
import { isImage, toUrl } from '../utils/mediaAddress'
import { objectKey } from './objectKey'
import { baseAddress, ossClient } from './ossClient'

export interface UploadResult {
  oss: string
  url: string
  size: number
  uploadPath: string
}

type Done<Out> = Success<Out> | null
const { ossSts, scanImageFlag } = service(mediaCalls)

const CREDENTIALS_LAST = 800_000
const UPLOAD_ERROR = failed(500, 'aliyun.oss.upload.error', '上传错误')

let kept: { credentials: StorageCredentials; since: number } | null = null

const getCredentials = async (): Promise<Answer<StorageCredentials>> => {
  if (kept && Date.now() - kept.since < CREDENTIALS_LAST) return succeeded(kept.credentials, '', '')
  const answer = await ossSts()
  if (!answer.success) return answer
  if (!answer.data?.accessKeyId) return UPLOAD_ERROR
  kept = { credentials: answer.data, since: Date.now() }
  return { ...answer, data: answer.data }
}

/** Milliseconds before each further try. On Android they pass only while the app is in front, where it has a network. */
const PAUSES = [2000, 5000]

const isBroken = (answer: Answer<unknown>) => isLost(answer) || answer === UPLOAD_ERROR

/** Tries again what a dark screen, a call or the change to another network has broken off. */
const persistently = async <Out>(work: () => Promise<Answer<Out>>): Promise<Answer<Out>> => {
  for (const pause of PAUSES) {
    const answer = await work()
    if (!isBroken(answer)) return answer
    await new Promise(done => setTimeout(done, pause))
  }
  return work()
}

/** A picture counts only once the platform has accepted what it shows. */
const checked = async <Out extends Partial<UploadResult>>(
  path: string,
  uploaded: Answer<Out>,
): Promise<Answer<Out>> => {
  const { oss, url } = uploaded.data
  const address = toUrl(oss || url)
  if (!isImage(address)) return uploaded
  const scan = await persistently(() => scanImageFlag(address, 2))
  if (!scan.success) return failed(500, 'upload.error', '上传错误')
  if (scan.data !== PICTURE_ALLOWED) return failed(500, 'image.upload.restrict.error', '图片违规，禁止上传')
  for (const stored of [url, oss]) if (stored) storage.setLocal(stored, path)
  return uploaded
}

const sendOnce = async (
  path: string,
  folder: string | null | undefined,
  file: string,
): Promise<Answer<UploadResult>> => {
  const credentials = await getCredentials()
  if (!credentials.success) return credentials
  const key = objectKey(file, folder)
  const onProgress = (currentSize: number, totalSize: number) =>
    emit('uploadProgress', { path, currentSize, totalSize })
  try {
    await ossClient.uploadObjectAsync(credentials.data, file, key, onProgress)
  } catch {
    kept = null
    return UPLOAD_ERROR
  }
  const address = `${baseAddress(credentials.data)}/${key}`
  const result = { oss: address, url: address, size: 0, uploadPath: folder || 'temp' }
  return succeeded(result, 'aliyun.oss.upload.success', '上传成功')
}

/** `file` is what leaves the phone: `path` itself, or a smaller copy of it. */
const uploadOne = async (
  path: string,
  folder?: string | null,
  file = path,
): Promise<Answer<UploadResult>> => {
  const sent = await persistently(() => sendOnce(path, folder, file))
  const answer = sent.success ? await checked(path, sent) : sent
  if (!answer.success) await taken.keep(path)
  return answer
}

/** Uploads files one after another. The first failure ends the upload. */
const uploadAll = async (
  paths: string[],
  folder?: string | null,
  files = paths,
): Promise<Answer<UploadResult[]>> => {
  const results: UploadResult[] = []
  for (const [i, path] of paths.entries()) {
    const answer = await uploadOne(path, folder, files[i])
    if (!answer.success) return answer
    results.push(answer.data)
  }
  return succeeded(results, 'aliyun.oss.upload.success', '上传成功')
}

/** Uploads a local file into a folder of the platform's bucket. */
export const uploadFile = async (
  path: string,
  folder?: string | null,
  success?: Done<UploadResult>,
  failure?: Failure | null,
) => tell(await uploadOne(path, folder), success, failure)

/** The results stand in the order of the paths. */
export const uploadFiles = async (
  paths: string[],
  folder?: string | null,
  success?: Done<UploadResult[]>,
  failure?: Failure | null,
) => tell(await uploadAll(paths, folder), success, failure)

const smallEnough = async (path: string, width: number, height: number) =>
  isImage(path) ? (await editPicture(path, within({ width, height }))).uri : path

/** Pictures larger than the given pixels are made smaller first. */
export const uploadImages = async (
  paths: string[],
  folder: string | null | undefined,
  maxWidth: number,
  maxHeight: number,
  success?: Done<UploadResult[]>,
  failure?: Failure | null,
) => {
  const ready = await oneByOne(paths, path => smallEnough(path, maxWidth, maxHeight)).catch(() => null)
  return tell(ready ? await uploadAll(paths, folder, ready) : UPLOAD_ERROR, success, failure)
}

/** The way through a service of the platform instead of the storage itself. */
export const uploadHttp = async (
  url: string,
  path: string,
  params?: Params,
  success?: Done<any>,
  failure?: Failure | null,
) => {
  const answer = await persistently(() => httpClient.upload(url, path, params))
  if (!answer.success) return tell(answer, success, failure)
  const stored = answer.data?.url || answer.data?.oss
  const result = stored
    ? await checked(path, succeeded(answer.data, 'http.upload.success', '上传成功'))
    : failed(500, 'http.upload.error', '上传错误')
  return tell(result, success, failure)
}
