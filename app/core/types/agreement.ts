export const signStatus = { new: 0, signed: 1, refused: 2, passed: 3, auditing: 6 } as const

/** Who signs: a person or an enterprise. */
export const PERSON = 1
export const ENTERPRISE = 2
export type SignIde = typeof PERSON | typeof ENTERPRISE

export interface SignerBank {
  bankName?: string
  bankCardNumber?: string
  bankOpenName?: string
  email?: string
}

/** An agreement that the user is asked to sign electronically. */
export interface AgreementRecord extends SignerBank {
  fileId: string
  fileName: string
  signStatus: number
  templateId?: string
  /** `region` needs bank data and a county, `intention` a county. */
  type?: string
  countyCode?: string
  inviteCode?: string
  signIde?: SignIde
  auditMemo?: string
  flowId?: string
  /** The text to read, the page on which to sign, and the signed document. */
  previewUrl?: string
  signUrl?: string
  fileUrl?: string
  /** The signed document as a picture, for the album. */
  pictureUrl?: string
}

/** The signer's data. For an enterprise `name` and `idNumber` are its own. */
export interface SignerIdentity extends SignerBank {
  name?: string
  idNumber?: string
  mobile?: string
  ideAddr?: string
  idType?: string
  orgLegalName?: string
  orgLegalIdNumber?: string
  phone?: string
  addr?: string
  license?: string
  ideFront?: string
  ideBack?: string
  userId?: string
  inviteCode?: string
  templateId?: string
  countyCode?: string
}
