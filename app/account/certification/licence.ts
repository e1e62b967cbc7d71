import type { CertRecord } from '../../core/types/certification'
import { jsonParse } from '../../core/utils/json'

/** Addresses of the pictures of a business licence and of the letter that authorises somebody. */
export interface LicencePictures {
  license: string
  authorization: string
}

/** The pictures of a record. An older one has no list of them: its `url` is the licence's picture, not the credit code. */
export const licencePictures = (record?: CertRecord | null): LicencePictures => {
  const list = jsonParse(record?.urls)
  const [license = '', authorization = ''] = Array.isArray(list) ? list : [record?.url]
  return { license, authorization }
}

export const creditCode = (record?: CertRecord | null): string =>
  Array.isArray(jsonParse(record?.urls)) ? (record?.url ?? '') : ''

export const isLicenceChanged = (pictures: LicencePictures, record?: CertRecord | null): boolean => {
  const stored = licencePictures(record)
  return stored.license !== pictures.license || stored.authorization !== pictures.authorization
}

/** The licence as `certSave` takes it. */
export const licenceItem = ({ license, authorization }: LicencePictures): string =>
  JSON.stringify(license ? [license, authorization].filter(Boolean) : [])
