import type { World } from '../core/world'
import { enterpriseDetails, sourceDetails } from './details'
import { type Wording, wordingOf } from './kinds'
import type { Box } from './store'

/** What a sender says beyond the table of kinds. */
export interface MessageOptions extends Partial<Wording> {
  /** The kind of the message, where it differs from that of the push. */
  type?: string
  box?: Box
  /** Fields for the row and the banner that the push does not carry. */
  details?: object
}

/** Words a message and completes its payload. Answers null for a kind that is a data push only. */
export const compose = (world: World, kind: string, payload: object | null, options: MessageOptions = {}) => {
  const { type = kind, box = 'system', details, ...own } = options
  const given: Record<string, any> = { ...payload, ...details }
  const fields: Record<string, any> = {
    ...enterpriseDetails(world, given.merchantCode),
    ...sourceDetails(world, given.productCode),
    ...given,
  }
  const usual = wordingOf(type, fields)
  const msgType = own.msgType ?? usual?.msgType
  if (!msgType) return null
  const message = {
    msgType,
    type,
    box,
    role: own.role ?? usual?.role ?? 'customer',
    title: own.title ?? usual?.title,
    content: own.content ?? usual?.content,
    json: JSON.stringify(fields),
  }
  return { message, fields }
}
