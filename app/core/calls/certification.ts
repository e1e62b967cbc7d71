import { get, gives, givesList, givesOrNull, params, post, REMOTE_URL } from '../call'
import type { CertRecord } from '../types/certification'

/** States of a certification. Whoever has no record has submitted nothing. */
export const CERT = { refused: 0, underReview: 1, passed: 2 } as const

/** What the recognition read from a picture of an identity card; dates are 8 digits. */
export interface IdCardText {
  name?: string
  num?: string
  address?: string
  start_date?: string
  end_date?: string
}

export interface BankCardText {
  bankCard: string
  bankName: string
}

/** `items` names the submitted ones, joined by commas; each is JSON text. */
export interface CertItems {
  items: string
  idCard?: string
  license?: string
  licenseAndBank?: string
}

/** Accounts that are bound to a business licence, and how many may be. */
export interface CreditCodeCount {
  count: number
  maxCount: number
}

export const certificationCalls = {
  /** What the signed-in user has certified, or submitted for it. */
  getCertList: get(
    `${REMOTE_URL}/personal/cert/list`,
    params<Record<string, never>>,
    givesOrNull<CertRecord[]>,
  ),
  /** `count` bank cards were unbound, because they belong to another person than the identity card. */
  certSave: post(`${REMOTE_URL}/personal/cert/saves`, params<CertItems>, givesOrNull<{ count: number }>),
  /** Submits the identity card alone, as JSON text. */
  certSaveIdCard: post(
    `${REMOTE_URL}/personal/cert/saveIdCard`,
    params<{ idCard: string }>,
    givesOrNull<{ count: number }>,
  ),
  certSaveLicence: post(
    `${REMOTE_URL}/personal/cert/saveLicense`,
    params<{ license: string }>,
    givesOrNull<{ count: number }>,
  ),
  countCreditCode: get(
    `${REMOTE_URL}/personal/cert/countCreditCode`,
    (creditCode: string) => ({ creditCode }),
    gives<CreditCodeCount>,
  ),
  authcCertList: get(
    `${REMOTE_URL}/authc/cert/list`,
    (userId: string | undefined, type: string | null) => ({ userId, type }),
    givesList<CertRecord>,
  ),
  authcCertFind: get(
    `${REMOTE_URL}/authc/cert/find`,
    (userId: string | null, type: string) => ({ userId, type }),
    givesOrNull<CertRecord>,
  ),
  scanIdCard: get(
    `${REMOTE_URL}/ocr/idcard`,
    (url: string, side: 'face' | 'back') => ({ url, side }),
    gives<IdCardText>,
  ),
  /** Reads an uploaded picture of a bank card. */
  scanBankCard: get(`${REMOTE_URL}/ocr/bankcard`, (url: string) => ({ url }), gives<BankCardText>),
}
