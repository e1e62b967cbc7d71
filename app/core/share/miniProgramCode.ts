import { wxMinAppIdTLYJ } from '../appConstants'
import { shareCalls } from '../calls/share'
import { service } from '../service'
import { d } from '../state'
import type { MiniProgramPages, ShareParamsRecord } from '../types/share'
import { ownMiniProgram } from './ownMiniProgram'

const { getBatchId, wxmlQrcodeMapWithId } = service({
  getBatchId: shareCalls.getBatchId,
  wxmlQrcodeMapWithId: shareCalls.wxmlQrcodeMapWithId,
})

/** The page of the platform's mini program that leads on by the record behind a code. */
const TRANSFER = 'pages/transfer/index'

export interface CodeTarget {
  appId: string
  page: string
  /** It is the enterprise's own mini program. */
  isOwn: boolean
}

/** Where a code of an enterprise leads: to a page of its own mini program, or else to the platform's. */
export const codeTarget = async (
  merchantCode: string | null | undefined,
  place: keyof MiniProgramPages,
): Promise<CodeTarget> => {
  const { appId, sameSubjectPaths } = await ownMiniProgram(merchantCode)
  const page = sameSubjectPaths[place]
  return appId && page
    ? { appId, page, isOwn: true }
    : { appId: wxMinAppIdTLYJ, page: TRANSFER, isOwn: false }
}

export interface CodeOrder {
  appId: string
  page: string
  merchantCode: string | null
  /** Edge of the picture in pixels. */
  width?: number
  /** What the code opens; saved first, so that the code carries only its batch id. */
  record?: ShareParamsRecord
  /** What the code carries without a record, or when the record cannot be saved. */
  scene?: string
  /** The scene also serves when the record is saved without an id. */
  alwaysFallBack?: boolean
}

const sceneOf = async ({ record, scene = '', alwaysFallBack }: CodeOrder): Promise<string> => {
  if (!record) return scene
  const { success, data } = await getBatchId(record)
  if (!success || (!data && alwaysFallBack)) return scene
  return data ? `batchId=${data}` : ''
}

/**
 * Lets the platform make a mini-program code. Answers the address of its picture, or "" without one; a
 * refusal's message comes along.
 */
export const miniProgramCode = async (order: CodeOrder): Promise<{ image: string; message: string }> => {
  const scene = await sceneOf(order)
  if (!scene || !d.user) return { image: '', message: '' }
  const { merchantCode, width = 500, page, appId } = order
  const answer = await wxmlQrcodeMapWithId({ userId: d.user.id, merchantCode, width, scene, page, appId })
  return answer.success ? { image: answer.data ?? '', message: '' } : { image: '', message: answer.message }
}
