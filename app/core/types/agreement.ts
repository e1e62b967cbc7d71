/** An agreement that the user is asked to sign electronically. */
export interface AgreementRecord {
  fileId: string
  fileName: string
  signStatus: number
}
