import { get, gives } from '../call'
import type { CertRecord } from '../types/certification'

/** What the recognition read from a picture of an identity card; dates are 8 digits. */
export interface IdCardText {
  name?: string
  num?: string
  address?: string
  start_date?: string
  end_date?: string
}

export const certificationCalls = {
  authcCertList: get(
    '/remote/authc/cert/list',
    (userId: string | undefined, type: string | null) => ({ userId, type }),
    gives<CertRecord[]>,
  ),
  authcCertFind: get(
    '/remote/authc/cert/find',
    (userId: string | null, type: string) => ({ userId, type }),
    gives<CertRecord | null>,
  ),
  scanIdCard: get(
    '/remote/ocr/idcard',
    (url: string, side: 'face' | 'back') => ({ url, side }),
    gives<IdCardText>,
  ),
}
