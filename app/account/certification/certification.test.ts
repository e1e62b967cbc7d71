import type { CertRecord } from '../../core/types/certification'
import { certStatus, isPhoneCertified } from './certStatus'
import {
  arePhotosChanged,
  endOfValidity,
  identityItem,
  identityOf,
  isIdentityChanged,
  isIdNumber,
  NO_IDENTITY,
  withoutText,
  withText,
} from './identity'
import { isLicenceChanged, licenceItem, licencePictures } from './licence'
import {
  isQualificationChanged,
  operatorOf,
  qualificationChecks,
  qualificationItem,
  qualificationOf,
} from './qualification'

test.each([
  ['33010619900307001X', true],
  ['33010619900307001x', true],
  ['3301061990030700', false],
  ['330106199013070011', false],
  ['330106199000000011', true],
  ['330106900307001', true],
])('identity number %s: %s', (number, isValid) => {
  expect(isIdNumber(number)).toBe(isValid)
})

const card: CertRecord = {
  type: 'idCard',
  status: 1,
  name: '林晓岚',
  url: '33010619900307001X',
  urls: '["front.jpg","back.jpg"]',
  validST: '2018-06-12',
}

test('a stored identity card comes back as it was sent', () => {
  const identity = identityOf(card)
  expect(endOfValidity(identity)).toBe('长期')
  expect(isIdentityChanged(identity, card)).toBe(false)
  expect(isIdentityChanged(identity, null)).toBe(true)
  expect(isIdentityChanged({ ...identity, name: '林' }, card)).toBe(true)
  expect(arePhotosChanged({ ...identity, name: '林' }, card)).toBe(false)
  expect(arePhotosChanged({ ...identity, back: 'other.jpg' }, card)).toBe(true)
  expect(identityOf({ ...card, ...JSON.parse(identityItem(identity)) })).toEqual(identity)
})

test('a recognised side fills what it bears, and takes it away when its photo goes', () => {
  const read = withText(NO_IDENTITY, 'back', { start_date: '20180612', end_date: '长期' })
  expect([read.start, read.end, endOfValidity(read)]).toEqual(['2018-06-12', '', '长期'])
  const both = withText(read, 'face', { name: '林晓岚', num: '33010619900307001X' })
  expect(withoutText(both, 'back')).toMatchObject({ name: '林晓岚', start: '', isRead: false })
  expect(withoutText(both, 'face')).toMatchObject({ name: '', number: '', start: '2018-06-12' })
})

test('an old licence record keeps its picture where else the credit code stands', () => {
  const old: CertRecord = { type: 'license', status: 2, url: 'licence.jpg' }
  expect(qualificationOf(old)).toMatchObject({ license: 'licence.jpg', creditCode: '' })
  expect(isLicenceChanged(licencePictures(old), old)).toBe(false)
  expect(isLicenceChanged({ license: '', authorization: '' }, old)).toBe(true)
  expect(licenceItem({ license: '', authorization: 'letter.jpg' })).toBe('[]')
})

const licence: CertRecord = {
  type: 'license',
  status: 2,
  url: '91330106MA27XXXX1X',
  urls: '["licence.jpg","letter.jpg"]',
  corpName: '周启明',
  corpIdCard: '33010619880315002X',
  corpIdCardPic: '["front.jpg","back.jpg"]',
  corpValidST: '2018-06-12',
  corpValidET: '2038-06-12',
  authorizationDate: '2026-01-05',
  bankCardData: { name: '周启明', idCard: '33010619880315002X', bankCard: '6222 0210', phone: '13800000002' },
}
const form = qualificationOf(licence)
const operator = operatorOf(licence)
const fault = (change: object) =>
  qualificationChecks({ ...form, ...change }, operator, licence).find(([holds]) => !holds)?.[1]

test('a licence submitted again unchanged is refused, and one with another day is not', () => {
  expect(fault({})).toBe('你当前没有任何修改')
  expect(fault({ date: '2026-01-06' })).toBeUndefined()
  expect(isQualificationChanged(form, { ...operator, end: '2040-01-01' }, licence)).toBe(false)
  expect(fault({ bankCard: ' - ' })).toBe('请输入银行卡卡号')
  expect(fault({ date: '' })).toBe('请选择授权日期')
})

test('the card number travels with its blanks, the pictures as a list', () => {
  const item = JSON.parse(qualificationItem(form, operator))
  expect(item).toMatchObject({ bankCard: '6222 0210', urls: ['licence.jpg', 'letter.jpg'] })
  expect(item.corpIdCardPic).toBe('["front.jpg","back.jpg"]')
})

test('states and the certified phone', () => {
  expect([0, 1, 2, 3].map(status => certStatus({ ...card, status }).text)).toEqual([
    '审核不通过',
    '审核中',
    '已认证',
    '未认证',
  ])
  const phone: CertRecord = { type: 'phone', status: 2, url: '13800000001' }
  expect(isPhoneCertified(phone, { phone: '13800000001' })).toBe(true)
  expect(isPhoneCertified(phone, { phone: '13800000002' })).toBe(false)
  expect(isPhoneCertified(null, { phone: '13800000002' })).toBe(true)
  expect(isPhoneCertified(null, { phone: '' })).toBe(false)
})
