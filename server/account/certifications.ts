/*
 * Keeps the certification records of accounts and answers the calls that submit, list and review
 * them. Each submitted item is turned into a record by its entry in kept; submit then puts it in
 * place of the earlier record of that type and sets a timer that approves it. A review may come
 * first: it changes the same object that the timer holds, which is how the timer learns of the
 * decision. Records of phones are not stored but made from the account whenever they are listed.
 */
import { CERT, type CertItems, certificationCalls } from '../../app/core/calls/certification'
import type { CertRecord } from '../../app/core/types/certification'
import { answers, type Handler } from '../core/answers'
import type { Control } from '../core/control'
import { jsonIn, recordIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { bankCards } from '../gateway/bankCards'
import { type Person, people } from '../people/people'
import { tell } from '../push/tell'
import { cardOf, readBankCard, readIdCard } from './cardReading'

/** Accounts that may use one business licence. */
const MOST_ACCOUNTS = 3

/** A submission that nobody has decided by then passes by itself. */
const REVIEW_TIME = 30_000

type Type = CertRecord['type']

/**
 * Records by user id. Their url holds a number and not an address: that of the card in the records
 * below, the phone in phoneRecord, the credit code in countCreditCode.
 */
export const certifications = piece(world => {
  // The person must exist in the world already, since cardOf reads him without a check.
  const identity = (userId: string, status: number, memo?: string): [string, CertRecord[]] => {
    const { name, number } = cardOf(people(world).get(userId)!)
    return [
      userId,
      [{ type: 'idCard', status, memo, name, url: number, validST: '2018-06-12', validET: '2038-06-12' }],
    ]
  }
  return new Map([
    identity('1002', CERT.passed),
    identity('1005', CERT.refused, '身份证照片反光，请重新拍摄后提交。'),
    identity('1006', CERT.underReview),
  ])
})

const recordsOf = (world: World, { id }: Person) => certifications(world).get(id) ?? []

/**
 * Looks at stored records only, so what phoneRecord makes is not found here.
 */
export const certificationOf = (world: World, userId: string, type: Type): CertRecord | undefined =>
  certifications(world)
    .get(userId)
    ?.find(one => one.type === type)

/** The phone number of an account is certified by the captcha with which it was bound. */
const phoneRecord = ({ phone }: Person): CertRecord[] =>
  phone ? [{ type: 'phone', status: CERT.passed, url: phone }] : []

/**
 * Keeps one record of a type per account: the former one is dropped, whatever its status, and the
 * new one goes to the end of the list.
 */
const submit = (world: World, person: Person, record: CertRecord) => {
  const others = recordsOf(world, person).filter(({ type }) => type !== record.type)
  certifications(world).set(person.id, [...others, record])
  const pass = () => {
    // A review does not cancel the timer, so a record that is already decided must be left alone:
    // one refused after 10 seconds is still refused when the 30 seconds are over.
    if (record.status !== CERT.underReview) return
    record.status = CERT.passed
    // A submission that was replaced meanwhile is no news.
    if (recordsOf(world, person).includes(record)) tell(world, person.id, 'certificationCheckPass')
  }
  world.after(REVIEW_TIME, pass, 'certification')
}

/** How the platform keeps each item of a submission. */
const kept: Record<string, (text?: string) => CertRecord> = {
  idCard(text) {
    const { name, url, urls, validST, validET } = recordIn(text)
    if (!name || !url) refuse('身份信息不完整')
    return { type: 'idCard', status: CERT.underReview, name, url, urls, validST, validET }
  },
  license: text => ({ type: 'license', status: CERT.underReview, urls: JSON.stringify(jsonIn(text)) }),
  licenseAndBank(text) {
    // The holder's details go into bankCardData under names of their own; whatever else was sent,
    // such as a url, stays on the record itself.
    const { urls, name, idCard, bankCard, phone, ...rest } = recordIn(text)
    const bankCardData = { name, idCard, bankCard, phone }
    // Type and status follow the spread, so they win over fields of the same name in the
    // submission: a status sent as passed is still stored as under review.
    return { ...rest, type: 'license', status: CERT.underReview, urls: JSON.stringify(urls), bankCardData }
  },
}

/** Everybody may keep cards of his own, and accounts of companies. Answers how many cards have gone. */
const unbindForeignCards = (world: World, person: Person): number => {
  // Needs a stored identity card. It has one in save, which submits the new card first, so bank
  // cards are compared with the new name and not the former one.
  const { name } = recordsOf(world, person).find(({ type }) => type === 'idCard')!
  const cards = bankCards(world)
  const foreign = cards.filter(
    ({ userId, record }) => userId === person.id && !record.isCompanyAccount && record.name !== name,
  )
  // The loop runs over the filtered copy, so cutting cards out of the shared array does not make
  // it skip any.
  for (const card of foreign) cards.splice(cards.indexOf(card), 1)
  return foreign.length
}

/** The other services know the identity card under another name. */
const listed = (record: CertRecord): CertRecord =>
  record.type === 'idCard' ? { ...record, type: 'id_card' } : record

/**
 * Takes a list of item names and, under each of these names, the text of that item:
 * "idCard,license" reads the texts idCard and license.
 */
const save: Handler<CertItems, { count: number }> = ({ items = '', ...texts }, { world, user }) => {
  const names = items.split(',')
  // An empty list splits into one empty name, which kept does not have, so it is refused as well.
  // Asking for own properties keeps out inherited names such as toString.
  if (!names.every(name => Object.hasOwn(kept, name))) refuse('提交的资料类型错误')
  // The map is finished before the first submit, so an item that is refused leaves none of the
  // others stored.
  for (const record of names.map(name => kept[name](texts[name as keyof typeof texts])))
    submit(world, user, record)
  return { count: names.includes('idCard') ? unbindForeignCards(world, user) : 0 }
}

export const certificationEndpoints = answers(certificationCalls, {
  getCertList: (_, { world, user }) => [...recordsOf(world, user), ...phoneRecord(user)],

  certSave: save,
  certSaveIdCard: ({ idCard }, context) => save({ items: 'idCard', idCard }, context),
  certSaveLicence: ({ license }, context) => save({ items: 'license', license }, context),

  countCreditCode: ({ creditCode }, { world }) => {
    const licences = [...certifications(world).values()].flat().filter(({ type }) => type === 'license')
    return { count: licences.filter(({ url }) => url === creditCode).length, maxCount: MOST_ACCOUNTS }
  },

  authcCertList: (_, { world, user }) => [...recordsOf(world, user), ...phoneRecord(user)].map(listed),

  // Compares the type before listed renames it: an identity card is found as idCard, though
  // authcCertList shows it as id_card.
  authcCertFind: ({ type }, { world, user }) =>
    [...recordsOf(world, user), ...phoneRecord(user)].find(record => record.type === type) ?? null,

  scanIdCard: ({ url, side }, { world, user }) => readIdCard(world, user, url, side),
  scanBankCard: ({ url }, { world }) => readBankCard(world, url),
})

export const certificationControls: Record<string, Control> = {
  /** {userId, type, status, memo?}: ends a review. */
  review(
    { userId, type, status, memo }: { userId: string; type: Type; status: number; memo?: string },
    world,
  ) {
    const record = certifications(world)
      .get(userId)
      ?.find(one => one.type === type)
    if (!record) return refuse(`${userId} has not submitted ${type}`)
    // Changes the stored record in place, so the timer from submit finds it decided and sends no
    // second message. A memo that was not given overwrites the former one, which clears an old
    // reason for refusal.
    Object.assign(record, { status, memo })
    if (status === CERT.passed) tell(world, userId, 'certificationCheckPass')
    if (status === CERT.refused) tell(world, userId, 'certificationCheckRefuse', {}, { content: memo })
  },
}
