import { get, givesNothing, givesOrNull, params, post, REMOTE_URL } from '../call'

export type AlbumKind = 'bg' | 'env' | 'other'
export type CertificateKind = 'license' | 'award'

/** The most pictures of each kind. `bg` is the wall behind the enterprise's home page. */
export const GROUP_SIZES = { bg: 6, env: 9, other: 9, license: 9, award: 9 } as const

/** An enterprise's pictures of one kind. Of several groups of a kind the last one counts. */
export interface PictureGroup<Kind = AlbumKind | CertificateKind> {
  id: string
  type: Kind
  fileUrls?: string[]
}

const ROOT = `${REMOTE_URL}/biz/user/merchant`

/** `fileUrls` is sent as the JSON text of a list. Adding and editing concern the user's own enterprise. */
export const pictureGroupCalls = {
  bizUserMerchantAlbumList: get(`${ROOT}/album/list`, () => ({}), givesOrNull<PictureGroup<AlbumKind>[]>),
  bizUserMerchantAlbumAdd: post(
    `${ROOT}/album/add`,
    (type: AlbumKind, fileUrls: string) => ({ type, fileUrls }),
    givesNothing,
  ),
  bizUserMerchantAlbumEdit: post(
    `${ROOT}/album/edit`,
    params<{ id: string; type: AlbumKind; fileUrls: string }>,
    givesNothing,
  ),
  /** Visitors name the enterprise in `code`, its editor in `merchantCode`. */
  bizUserMerchantCertList: get(
    `${ROOT}/cert/list`,
    (code: string | undefined, index: number, limit: number, merchantCode: string | undefined) => ({
      code,
      index,
      limit,
      merchantCode,
    }),
    givesOrNull<PictureGroup<CertificateKind>[]>,
  ),
  bizUserMerchantCertAdd: post(
    `${ROOT}/cert/add`,
    params<{ type: CertificateKind; fileUrls: string }>,
    givesNothing,
  ),
  bizUserMerchantCertEdit: post(
    `${ROOT}/cert/edit`,
    params<{ id: string; type: CertificateKind; fileUrls: string }>,
    givesNothing,
  ),
}
