import type { CardApplication } from '../../app/core/calls/cardApplications'
import { BUSINESS_PARTNER } from '../../app/core/types/card'
import { DELETED } from '../../app/core/types/source'
import { HOUR } from '../../app/core/utils/dates'
import { addPartnerCard, livingCards, type StoredCard, VALID } from '../cards/cards'
import { roleIn, STRANGER } from '../cards/staff'
import { refuse } from '../core/refusal'
import { table } from '../core/table'
import { piece, type World } from '../core/world'
import { holdersOf } from '../enterprises/delegations'
import { findEnterprise, findLiving } from '../enterprises/enterprises'
import { admit, enterpriseGroupOf } from '../groups/membership'
import { people } from '../people/people'
import { isPlayed, PATIENCE } from '../people/played'
import { tell } from '../push/tell'

/** What the applicant wants on his card, over what his profile says. */
type Written = Partial<StoredCard>

interface StoredApplication {
  id: string
  userId: string
  merchantCode: string
  modifiedTime: number
  state: 'waiting' | 'accepted' | 'refused' | 'withdrawn'
  written: Written
  /** The card in review; the demo applications get theirs when they are accepted. */
  card?: StoredCard
}

export const IN_REVIEW = 2

const rows = table(
  ['userId', 'merchantCode', 'position', 'hoursAgo'] as const,
  `
  3012 | M1001 | 社区团长   | 52
  3009 | M1001 | 鲜果体验官 | 27
  3005 | M1001 | 企业团购   | 3
  3007 | M5100 | 美食推荐官 | 20
  3008 | M5100 | 门店店长   | 2
`,
)

/** Every application ever made, oldest first. */
const applications = piece(world =>
  rows.map(
    ({ userId, merchantCode, position, hoursAgo }, place): StoredApplication => ({
      id: String(place + 1),
      userId,
      merchantCode,
      modifiedTime: world.now() - Number(hoursAgo) * HOUR,
      state: 'waiting',
      written: { position },
    }),
  ),
)

/** Deleting the card in review withdraws the application. */
const isWaiting = ({ state, card }: StoredApplication) => state === 'waiting' && card?.status !== DELETED

/** Newest first. */
export const waitingApplications = (world: World, merchantCode = ''): StoredApplication[] =>
  applications(world)
    .filter(one => one.merchantCode === merchantCode && isWaiting(one))
    .reverse()

export const findApplication = (world: World, id = ''): StoredApplication =>
  applications(world).find(one => one.id === id) ?? refuse('申请不存在', 'application.unknown')

const profileOf = (world: World, userId: string) =>
  people(world).get(userId)?.user ?? refuse('用户不存在', 'user.unknown')

export const showApplication = (world: World, application: StoredApplication): CardApplication => {
  const { id, userId, merchantCode, modifiedTime, written } = application
  const profile = profileOf(world, userId)
  const { name = profile.nickname, phone = profile.phone, headimg = profile.headimg, position } = written
  const company = findEnterprise(world, merchantCode).name
  return { id, userId, merchantCode, modifiedTime, name, phone, headimg, position, company }
}

/** Whoever removes his account waits no longer. The clients of those who would decide ask for their counters. */
export const withdrawApplications = (world: World, userId: string): void => {
  for (const application of applications(world)) {
    if (application.userId !== userId || !isWaiting(application)) continue
    application.state = 'withdrawn'
    const { merchantCode } = application
    for (const id of [findEnterprise(world, merchantCode).userId, ...holdersOf(world, merchantCode, 'cards')])
      tell(world, id, 'msgTips', null)
  }
}

/** The codes of the enterprises that accept every application at once. */
export const skipReview = piece(() => new Set<string>())

/** Tells the owner, and whoever manages the cards for him. */
const announce = (world: World, { id, merchantCode }: StoredApplication, name: string) => {
  const about = { id, merchantCode, name }
  tell(world, findEnterprise(world, merchantCode).userId, 'clerkApply', about)
  for (const userId of holdersOf(world, merchantCode, 'cards')) {
    const options = { box: 'permission', role: 'delegate' } as const
    tell(world, userId, 'clerkApply', { ...about, permissionCode: merchantCode }, options)
  }
}

/** Files an application with its card in review, and tells those who decide it. */
export const applyForCard = (world: World, userId: string, code: string, written: Written = {}): void => {
  const { code: merchantCode, userId: ownerId } = findLiving(world, code)
  const profile = profileOf(world, userId)
  if (roleIn(world, merchantCode, userId) !== STRANGER) refuse('您已是该企业的合伙人', 'application.member')
  if (waitingApplications(world, merchantCode).some(one => one.userId === userId))
    refuse('申请正在审核中', 'application.exists')
  const all = applications(world)
  const id = String(all.length + 1)
  const card = addPartnerCard(world, merchantCode, profile, { ...written, status: IN_REVIEW })
  const application: StoredApplication = {
    id,
    userId,
    merchantCode,
    modifiedTime: world.now(),
    state: 'waiting',
    written,
    card,
  }
  all.push(application)
  if (skipReview(world).has(merchantCode)) {
    decideApplication(world, application, true)
    const options = { type: 'clerkJoin', details: { name: card.name } }
    return tell(world, ownerId, 'clerkApply', { merchantCode }, options)
  }
  announce(world, application, card.name)
  const acceptUnattended = () => {
    const isOpen = waitingApplications(world, merchantCode).includes(application)
    if (isOpen && !isPlayed(world, ownerId)) decideApplication(world, application, true)
  }
  world.after(PATIENCE, acceptUnattended, 'cardApplication')
}

/** An accepted applicant gets his card and joins the enterprise's group, if that takes card holders unasked. */
export const decideApplication = (
  world: World,
  application: StoredApplication,
  isAccepted: boolean,
): void => {
  const { userId, merchantCode, written } = application
  if (!isWaiting(application)) refuse('该申请已处理', 'application.decided')
  if (isAccepted && roleIn(world, merchantCode, userId) === STRANGER) {
    const card = application.card ?? addPartnerCard(world, merchantCode, profileOf(world, userId), written)
    card.status = VALID
    card.joinedTime = world.now()
    if (roleIn(world, merchantCode, card.parentUserId ?? '') !== BUSINESS_PARTNER)
      card.parentUserId = findEnterprise(world, merchantCode).userId
    const group = enterpriseGroupOf(world, merchantCode)
    if (group?.verify === 0) admit(world, group, [userId])
  } else if (application.card) application.card.status = DELETED
  application.state = isAccepted ? 'accepted' : 'refused'
  const merchantName = findEnterprise(world, merchantCode).name
  const clerkId = livingCards(world).find(
    one => one.userId === userId && one.merchantCode === merchantCode,
  )?.id
  tell(world, userId, isAccepted ? 'clerkApplyAgree' : 'clerkApplyDisagree', {
    merchantCode,
    merchantName,
    clerkId,
  })
  // Without a payload the client asks for its counters: somebody else may have decided in the owner's place.
  tell(world, findEnterprise(world, merchantCode).userId, 'msgTips', null)
}
