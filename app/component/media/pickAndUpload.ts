import { whyFailed } from '../../core/answer'
import type { Failure, Success } from '../../core/call'
import { mediaCalls } from '../../core/calls/media'
import { listen } from '../../core/events'
import type { PickedMedia } from '../../core/native/types'
import { type UploadResult, uploadFile } from '../../core/objectStorage/upload'
import { startUpload } from '../../core/runningUploads'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { AlertDialogNotice } from '../../core/utils/alerts'
import { isImage, isVideo } from '../../core/utils/mediaAddress'
import { imagePicker, type PickerOptions } from './imagePicker'
import { PICTURE_LIMITS, type PictureLimits, type Refusal, refusalNotice, refusalOf } from './pictureLimits'
import { longestOf, type VideoLimits, videoRefusal } from './videoLimits'

const { convert_vod_info } = service(mediaCalls)

type Send<Paths, Out> = (paths: Paths, folder: string, success: Success<Out>, failure: Failure) => unknown

export interface MediaOrder
  extends Partial<PictureLimits>,
    Partial<VideoLimits>,
    Pick<PickerOptions, 'count' | 'isCompress' | 'durationLimit' | 'videoCount'> {
  /** Without it, pictures and videos are offered. "camera" opens the camera at once. */
  mediaType?: 'image' | 'video' | 'camera' | null
  /** Pixels. When both are above 0, pictures are cropped to this size. */
  imageWidth?: number
  imageHeight?: number
  /** Uploads one file. `uploads` is called where several can be chosen. */
  upload?: Send<string, UploadResult>
  uploads?: Send<string[], UploadResult[]>
  /** Folder of the object storage. */
  uploadPath?: string
  /** End of the notice about refused pictures. */
  noticeEnding?: string
}

/** Progress of the present file in percent, its number, and the number of all files. */
export interface UploadProgress {
  percent: number
  index: number
  total: number
}

export interface Uploaded {
  addresses: string[]
  /** The local files, in the same order. */
  paths: string[]
}

const pickers = {
  image: imagePicker.showImagePicker,
  video: imagePicker.showVideoPicker,
  camera: imagePicker.openCamera,
}

const choose = (order: MediaOrder, onChosen: () => void) =>
  new Promise<PickedMedia[]>(done => {
    const {
      mediaType,
      count,
      isCompress,
      durationLimit = 10_800,
      videoCount,
      imageWidth,
      imageHeight,
    } = order
    const frame = { isCrop: Boolean(imageWidth && imageHeight), CropW: imageWidth, CropH: imageHeight }
    const show = mediaType ? pickers[mediaType] : imagePicker.showPicker
    const options = { count, isCamera: true, isCompress, durationLimit, videoCount, onChosen, ...frame }
    show(options, (error, files = []) => done(error ? [] : files))
  })

/** Returns the accepted files, and tells the user of the others. Files after a refused video are dropped. */
export const checkMediaFiles = (files: PickedMedia[], order: MediaOrder = {}): PickedMedia[] => {
  const limits: PictureLimits = { ...PICTURE_LIMITS, ...order }
  const { uptime = 60_000, uptimePublic = 300_000 } = order
  const longest = {
    uptime: longestOf(uptime, d.videoTime),
    uptimePublic: longestOf(uptimePublic, d.videoTime),
  }
  const accepted: PickedMedia[] = []
  const refusals: Refusal[] = []
  for (const file of files) {
    const refusal = isImage(file.uri) && refusalOf(file, limits)
    const message = isVideo(file.uri)
      ? videoRefusal(file.duration, longest, Boolean(d.isPublicTagCode))
      : null
    if (message !== null) {
      toast(message, LONG)
      break
    }
    if (refusal) refusals.push(refusal)
    else accepted.push(file)
  }
  if (refusals.length) {
    const { noticeEnding = '已取消上传该图片，请修改后重新上传!' } = order
    AlertDialogNotice('图片上传错误提示', refusalNotice(refusals, limits, noticeEnding))
  }
  return accepted
}

type Sent = Pick<UploadResult, 'oss' | 'url'> & { path: string }

const sendSeveral = (paths: string[], uploads: Send<string[], UploadResult[]>, folder: string) =>
  new Promise<Sent[]>((done, fail) => {
    const success: Success<UploadResult[]> = (_, __, ___, results) =>
      done(results.map((result, i) => ({ ...result, path: paths[i] })))
    uploads(paths, folder, success, (_, __, message) => fail(new Error(message)))
  })

/** One after another. What fails is told, and does not take the others with it. */
const send = async (paths: string[], order: MediaOrder): Promise<Sent[]> => {
  const { count = 1, upload = uploadFile, uploads, uploadPath = 'media' } = order
  if (uploads && count > 1) return sendSeveral(paths, uploads, uploadPath)
  const sent: Sent[] = []
  let failure: { code: string; message: string } | undefined
  for (const path of paths) {
    await new Promise<void>(done => {
      upload(
        path,
        uploadPath,
        (_, __, ___, result) => {
          sent.push({ ...result, path })
          done()
        },
        (_, code, message) => {
          failure = { code, message }
          done()
        },
      )
    })
    // Without an answer from the platform, each of the others would wait in vain too.
    if (failure?.code === 'http.error') break
  }
  const message = failure?.message || '编辑错误'
  if (!sent.length) throw new Error(message)
  if (failure) toast(`${paths.length - sent.length}个文件未能上传：${whyFailed(failure.message)}`, LONG)
  return sent
}

/**
 * Lets the user choose media, checks and uploads them. Answers null when nothing was uploaded; the user
 * then knows why. From the choice on, the form on this screen waits.
 */
export const pickAndUpload = async (
  order: MediaOrder,
  onProgress?: (progress: UploadProgress) => void,
): Promise<Uploaded | null> => {
  const screen = d.scenes.at(-1)?.key
  let endUpload: (() => void) | undefined
  const onChosen = () => {
    endUpload = startUpload(screen)
  }
  let stopListening: (() => void) | undefined
  try {
    const files = checkMediaFiles(await choose(order, onChosen), order)
    if (!files.length) return null
    const paths = files.map(({ uri }) => uri).slice(0, order.count ?? 1)
    onProgress?.({ percent: 0, index: 1, total: paths.length })
    stopListening = listen('uploadProgress', ({ path, currentSize, totalSize }) => {
      const index = paths.indexOf(path) + 1
      const percent = Math.floor((currentSize / totalSize) * 100)
      if (index) onProgress?.({ percent, index, total: paths.length })
    })
    const sent = await send(paths, order)
    const addresses = sent.map(({ oss, url }) => oss || url)
    for (const address of addresses) if (isVideo(address)) convert_vod_info(address)
    return { addresses, paths: sent.map(({ path }) => path) }
  } catch (error) {
    toast((error as Error).message || '编辑错误')
    return null
  } finally {
    stopListening?.()
    endUpload?.()
  }
}
