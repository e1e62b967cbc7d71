import { DOMAIN } from '../config'
import { load, save, saves } from '../state'
import type { ClerkCard } from '../types/card'

/** The partner lists that are kept on the phone, each with its version. */

declare module '../data' {
  interface Data {
    /** The partners of an enterprise; the key ends with its code and the domain. */
    [key: `managerClerkListMerchantCode${string}`]: ClerkCard[] | null | undefined
    [key: `redisVersionclerkListmerchantCode${string}`]: number | null | undefined
    /** The enterprises whose lists are kept. */
    partnerListCodes?: string[] | null
  }
}

const listKey = (merchantCode: string) => `managerClerkListMerchantCode${merchantCode}${DOMAIN}` as const
const versionKey = (merchantCode: string) =>
  `redisVersionclerkListmerchantCode${merchantCode}${DOMAIN}` as const

export const keptPartners = async (merchantCode: string) => ({
  list: await load(listKey(merchantCode)),
  version: await load(versionKey(merchantCode)),
})

/** The version is written last, and so only when the list could be written. */
export const keepPartners = async (
  merchantCode: string,
  list: ClerkCard[],
  version: number | null,
): Promise<void> => {
  const codes = new Set([...((await load('partnerListCodes')) ?? []), merchantCode])
  await saves([
    ['partnerListCodes', [...codes]],
    [listKey(merchantCode), list],
    [versionKey(merchantCode), version],
  ])
}

export const forgetPartners = async (): Promise<void> => {
  for (const code of (await load('partnerListCodes')) ?? [])
    await saves([
      [versionKey(code), null],
      [listKey(code), null],
    ])
  await save('partnerListCodes', null)
}
