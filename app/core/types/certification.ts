/** One certification of a user. Identity and licence are two-sided: see the fields. */
export interface CertRecord {
  type: 'idCard' | 'license' | 'phone' | 'id_card' | 'id_card_adv'
  /** 2 passed, 1 under review, 0 refused. */
  status: number
  /** Why it was refused. */
  memo?: string
  name?: string
  /** Identity number, phone number or credit code; a licence without `urls` keeps its picture here. */
  url?: string
  /** JSON text of a list of picture addresses. */
  urls?: string
  validST?: string
  validET?: string
  corpName?: string
  corpIdCard?: string
  corpIdCardPic?: string
  corpValidST?: string
  corpValidET?: string
  authorizationDate?: string
  bankCardData?: { name: string; idCard: string; bankCard: string; phone: string }
}
