import type { ScannedCode } from '../../core/native/types'
import { textOf } from '../../core/utils/values'

/** What a scanned code that is no link asks for. */
export type Payload =
  | { kind: 'inviteCode'; code: string }
  | { kind: 'promoter' | 'occasion' | 'merchant' | 'clerk'; id: string; fromId?: string }
  /** The code of an order, to be written off. */
  | { kind: 'voucher' }

const QR_CODES = ['org.iso.QRCode', 'QR_CODE']

/** Reads the JSON text of a code. Null when it is none of ours; bar codes carry only the first three kinds. */
export const scannedPayload = ({ data, type }: ScannedCode): Payload | null => {
  const value = JSON.parse(data)
  if (!value) return null
  const code = textOf(value.code)
  switch (value.type) {
    case 'agentInvite':
      return { kind: 'promoter', id: code, fromId: textOf(value.fromId) }
    case 'inviteCode':
      return { kind: 'inviteCode', code: textOf(value.inviteCode) }
    case 'occasion':
      return { kind: 'occasion', id: code }
  }
  if (!QR_CODES.includes(type)) return null
  // The codes spell it so.
  if (value.Tyle === 'QyTylr') return { kind: 'merchant', id: code }
  if (value.Tyle === 'ClerkQrcode') return { kind: 'clerk', id: textOf(value.clerkId) }
  return { kind: 'voucher' }
}
