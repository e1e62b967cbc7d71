import type { BarcodeScanningResult, BarcodeType } from 'expo-camera'
import type { ScannedCode } from './types'

/** The kinds of codes that are read: the client's own, and those on parcels and goods. */
export const KINDS: BarcodeType[] = ['qr', 'code128', 'code39', 'ean13', 'ean8']

export const codeOf = ({ data, type }: BarcodeScanningResult): ScannedCode => ({
  data,
  type: type === 'qr' ? 'QR_CODE' : type.toUpperCase(),
})
