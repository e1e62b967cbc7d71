/** For tests and journeys: every kind of message with the act that sends it. */
import { agencyCalls } from '../../app/core/calls/agency'
import { CERT } from '../../app/core/calls/certification'
import { groupManageCalls } from '../../app/core/calls/groups'
import { newsCalls } from '../../app/core/calls/news'
import { type PayKind, payCalls } from '../../app/core/calls/payCalls'
import { ENVELOPE_LIFE } from '../../app/core/calls/redEnvelopes'
import { sourceCalls } from '../../app/core/calls/sources'
import { BUSINESS_PARTNER } from '../../app/core/types/card'
import type { RouteName } from '../../app/core/types/navigation'
import { DAY } from '../../app/core/utils/dates'
import { shelfCalls } from '../../app/goods/calls'
import { supplyCalls } from '../../app/goods/supply/calls'
import { editRequests } from '../../app/goods/supply/form/sourceRequests'
import { sourceValues } from '../../app/goods/supply/form/sourceValues'
import { applicationCalls } from '../../app/promoter/calls'
import { withdrawalCalls } from '../../app/wallet/calls'
import { watchEnd } from '../agency/sourceEnds'
import { openAgency } from '../agency/store'
import {
  applyForCard,
  decideApplication,
  skipReview,
  waitingApplications,
} from '../applications/cardApplications'
import { livingCards } from '../cards/cards'
import { endCard } from '../cards/removal'
import { runUntil } from '../checkin/membership'
import { demoWorld } from '../core/testing'
import { findEnterprise } from '../enterprises/enterprises'
import { collect } from '../favourites/store'
import { payOrderOf, settlePayOrder } from '../gateway/payOrders'
import { showSource } from '../goods/show'
import { sourcesFor } from '../goods/sourceQuery'
import { findGoods, goodsStore } from '../goods/store'
import { dissolve, enterpriseGroupOf } from '../groups/membership'
import { goOnAir } from '../live/broadcasts'
import { tellOfGift } from '../live/giftMessages'
import { findRoom } from '../live/rooms'
import { people } from '../people/people'
import { province } from '../places/areas'
import { creditAnnualFee } from '../promoters/annualFees'
import { UPGRADABLE } from '../promoters/table'
import { priceChanged } from '../publishing/priceChanged'
import { changeSourceSkus } from '../publishing/skuLog'
import { shortVideos } from '../shortVideos/store'
import { changeRole } from '../team/partners'
import { applyAfterSale } from '../trade/afterSale'
import { buyNow } from '../trade/buying'
import { buyerOf, storeOf } from '../trade/deals'
import { cancelOrders, finishOrders, signOrders, submitTrackingNumber } from '../trade/fulfilment'
import { openPayment, settlePayment } from '../trade/paying'
import { book } from '../wallet/ledger'

/**
 * The shop on whose orders, partners, groups and audits most of the acts below are played.
 */
const SHOP = 'M1001'
/**
 * OWNER and DELEGATE both hear of the shop's orders and applications. PARTNER holds a living card
 * of the shop, and APPLICANT has an application waiting there; `card` and `answerApplicant` rely
 * on finding these in the demo data.
 */
const [BUYER, OWNER, PARTNER, DELEGATE, APPLICANT] = ['1001', '1002', '1005', '1006', '3005']
/** 山野集. One of its branches sells its first source already. */
const BRAND = 'M1004'
/**
 * SELLING_BRANCH hears of changes to the brand's first source, because it sells it already. BRANCH
 * acts for M1006 and is the one that applies for further sources.
 */
const [BRAND_OWNER, SELLING_BRANCH, BRANCH] = ['2004', '2005', '2006']
/**
 * Both hear of a new event. In `updateEventPrice` the first of them changes the price himself, so
 * only the rest are expected to be told.
 */
const PARTNERS = ['3006', '3007']

/**
 * Sets up one demo world and the helpers that act in it. They build on each other: `sent` calls
 * `paid`, which calls `order`, and `withdraw` starts with `earn`. They all change the same world,
 * so a second act on the same stage meets whatever the first left behind.
 */
export const stage = (...given: Parameters<typeof demoWorld>) => {
  const demo = demoWorld(...given)
  const { world, ask, control, sessionOf } = demo

  // The BUYER orders one piece and gets the order's code back. Nothing is paid yet, which is the
  // state that the `cancel` act needs.
  const order = (eventCode = 'E10001') => {
    // Properties and price are read from the first SKU on the shelf, so that the order matches the
    // goods even after a price in the demo data changes.
    const [{ properties: skuProperties, price }] = findGoods(world, eventCode).onshelfSkus
    const address = { linkman: '林晓岚', phone: '13800000001', address: '文三路1号' }
    return buyNow(world, people(world).get(BUYER)!, {
      eventCode,
      skuProperties,
      num: '1',
      price: String(price),
      ...address,
      provinceCode: province('浙江').code,
    }).code
  }
  // Takes an order through payment without a gateway: the payment is opened for the BUYER and
  // settled at once. The order's code is handed on for the next step.
  const paid = (eventCode?: string) => {
    const code = order(eventCode)
    settlePayment(world, openPayment(world, BUYER, code), '微信支付')
    return code
  }
  // The tracking number is submitted by SHOP whatever the event is. Goods sold by another merchant
  // therefore work only if SHOP supplies them, as the `sign` act arranges.
  const sent = (eventCode?: string) => {
    const code = paid(eventCode)
    submitTrackingNumber(world, storeOf(SHOP), code, 'SF1')
    return code
  }
  // Asks for a payment and leaves it open. `params` is spread after `frpCode`, so a caller may
  // name another way of paying.
  const submit = (kind: PayKind, userId: string, params: object) =>
    ask(payCalls, kind, { frpCode: 'WEIXIN_APP', ...params }, userId)
  // Submits a payment and settles it as well. The pay order is found again by the `orderNo` that
  // the call answered, so payments that other helpers left open are not touched.
  const pay = async (...order: Parameters<typeof submit>) => {
    const { orderNo } = (await submit(...order))!
    settlePayOrder(payOrderOf(world, one => one.orderNo === orderNo)!, world)
  }
  // Checks in a new merchant for the BUYER. `more` comes last and overrides the defaults. `send`
  // decides how far the payment goes: `pay` settles it, while `submit` leaves it waiting, as
  // `merchantPay` needs for its transfer.
  const checkIn = (more: object = {}, send: (...order: Parameters<typeof submit>) => unknown = pay) => {
    const place = { lat: 30.2, lng: 120.1, addr: '文三路1号' }
    return send('checkin', BUYER, {
      ...place,
      name: '晓岚花店',
      phone: '13800000001',
      tagList: ['fruit'],
      ...more,
    })
  }
  // Books income for the BUYER and lets thirty seconds pass. Without `batchNum` it serves
  // `type_income`; with 'promoter_income' it serves `promoterIncome`. The amount is the only other
  // thing that differs.
  const earn = (amount: number, batchNum?: 'promoter_income') => {
    const about = { relationType: 'relation_type_gift', relationCode: 'G', summary: '' } as const
    book(world, { ...about, userId: BUYER, type: 'type_income', amount, batchNum })
    world.clock.advance(30_000)
  }
  // One gift concerns two people, so `giftPay` and `giftReceive` share this helper: the first
  // looks at the BUYER who gives, the second at the OWNER who receives.
  const gift = () => {
    const [from, to] = [BUYER, OWNER].map(id => people(world).get(id)!.user)
    tellOfGift(world, { from, to, merchantCode: SHOP, price: 660, payMode: '微信支付' })
  }
  // Plays a withdrawal from income to completion. The order matters: there must be money in the
  // wallet before the sum is asked for, and a request must exist before the control can complete
  // it.
  const withdraw = async () => {
    earn(20_000)
    // The sum and the withdrawal itself are asked with the same `time` and `mode`, so that both
    // calls speak of the same selection.
    const request = { time: 'a', mode: 'order' }
    await ask(withdrawalCalls, 'billout_user_pay_all_sum', request, BUYER)
    // Marks the PIN as checked just now, directly in the session, instead of playing the entry of
    // a PIN. It has to happen before the withdrawal is asked for.
    sessionOf(BUYER)!.pinCheckedAt = world.now()
    await ask(withdrawalCalls, 'billout_user_pay_all', { ...request, bankCardId: '1' }, BUYER)
    control('withdrawal', { userId: BUYER })
  }

  /** Decides whether somebody gets a card of the shop. */
  const answerApplicant = (isAccepted: boolean) =>
    decideApplication(
      world,
      waitingApplications(world, SHOP).find(one => one.userId === APPLICANT)!,
      isAccepted,
    )

  /** The card of a partner of the shop. */
  const card = () => livingCards(world).find(one => one.userId === PARTNER && one.merchantCode === SHOP)!

  /** The brand's first source, with some fields changed. */
  const source = (fields: object = {}) =>
    Object.assign(sourcesFor(world, { storeCode: BRAND, sourceTypes: '["agent"]' })[0], fields)
  // Applies `fields` to the source first and then asks for the new status. `newProduct` uses this
  // to make the source an unlisted draft (draft 1, status 2) before status 1 puts it on the shelf;
  // `closeProduct` goes straight to status 2.
  const shelve = (status: 1 | 2, fields?: object) =>
    ask(sourceCalls, 'setProductStatus', { productCode: source(fields).code, status }, BRAND_OWNER)
  /** A branch applies for the brand's next sources, and the brand answers all at once: 2 accepts, 3 refuses. */
  const askForSources = async (count: number, status?: 2 | 3) => {
    // Sources for which M1006 has an open agency already are left out, so that each application
    // below is a new one. If fewer than `count` are free, only those are applied for.
    const free = sourcesFor(world, { storeCode: BRAND, sourceTypes: '["agent"]', statuses: '[1]' }).filter(
      one => !openAgency(world, 'M1006', one.code),
    )
    // Gathers the codes of the applications, which differ from the product codes. After each
    // application the first entry of the branch's own list with status 1 is taken to be the one
    // just made, so the asking must stay one by one and not become parallel.
    const codes: string[] = []
    for (const { code: productCode } of free.slice(0, count)) {
      await ask(agencyCalls, 'productAgentNew', { agentCode: 'M1006', productCode }, BRANCH)
      const query = { agentCode: 'M1006', statuses: [1] }
      codes.push((await ask(agencyCalls, 'productAgentMyPage', query, BRANCH)).list[0].code)
    }
    // Without a status the applications stay open, which is what `newProductAgent` shows.
    // Otherwise all codes go in one call: `askForSources(2, 2)` accepts two together and leads to
    // `productAgentAcceptedAll`, not to two single messages.
    if (status)
      await ask(agencyCalls, 'productAgentSetStatus', { productAgentCodes: codes, status }, BRAND_OWNER)
  }
  // The brand's first event with status 1. The status is looked at anew on each call, so an event
  // that an act has taken off the shelf is no longer found.
  const offer = () =>
    [...goodsStore(world).events.values()].find(one => one.storeCode === BRAND && one.status === 1)!

  // UPGRADABLE applies to become an agent and the control decides. The `kind` is needed here to
  // tell this review from the plain promoter application that `bePromoter` has decided.
  const beAgent = async (pass: boolean) => {
    const cards = { idCardFront: 'a.jpg', idCardBack: 'b.jpg' }
    await ask(applicationCalls, 'biz_user_agent_partner_apply', cards, UPGRADABLE)
    control('promoterReview', { userId: UPGRADABLE, kind: 'agent', pass })
  }
  // The BUYER applies under the given `ownerCode`, then the control passes or refuses him. The
  // application must be there before the review.
  const bePromoter = async (pass: boolean) => {
    await ask(applicationCalls, 'biz_promoter_relation_add', { ownerCode: '888888' }, BUYER)
    control('promoterReview', { userId: BUYER, pass })
  }
  // Puts the outcome on the DELEGATE's identity card; the acts pass `CERT.passed` or
  // `CERT.refused`.
  const review = (status: number) => control('review', { userId: DELEGATE, type: 'idCard', status })
  // Reviews the first video in the store, whose owner the acts expect to be OWNER: 1 agrees and -1
  // disagrees.
  const reviewVideo = (status: 1 | -1) => control('videoReview', { id: shortVideos(world)[0].id, status })
  return {
    ...demo,
    order,
    paid,
    sent,
    submit,
    pay,
    checkIn,
    earn,
    gift,
    withdraw,
    answerApplicant,
    card,
    source,
    shelve,
    askForSources,
    offer,
    beAgent,
    bePromoter,
    review,
    reviewVideo,
  }
}

/**
 * Derived from what `stage` returns, so a helper added there is at once available to the acts.
 */
export type Stage = ReturnType<typeof stage>

/**
 * `opens` is left out where no screen is expected. A single name holds for everyone in `whom`,
 * while an array pairs with it by position: in `sign` the BUYER gets 'CustomerOrderDetail', and
 * OWNER and DELEGATE each get 'MerchantOrderDetail'.
 */
type Act = [act: (stage: Stage) => unknown, whom: string[], opens?: RouteName | RouteName[]]

/** By kind: its act, all whom that concerns, and the screen that the message opens, or that of each of them. */
export const ACTS: Record<string, Act> = {
  pay: [({ paid }) => paid(), [OWNER, DELEGATE], 'MerchantOrderDetail'],
  submit_tracking_num: [({ sent }) => sent(), [BUYER], 'CustomerOrderDetail'],
  sign: [
    ({ world, sent }) => {
      // M1012 sells it, and the shop supplies it.
      const { code } = Object.assign(findGoods(world, 'E9952'), { addressType: 'merchant' })
      // `sent(code)` is evaluated first, so the order is bought, paid and shipped by SHOP before
      // M1012 signs for it.
      signOrders(world, storeOf('M1012'), sent(code))
    },
    [BUYER, OWNER, DELEGATE],
    ['CustomerOrderDetail', 'MerchantOrderDetail', 'MerchantOrderDetail'],
  ],
  finish: [
    ({ world, sent }) => finishOrders(world, buyerOf(BUYER), sent()),
    [OWNER, DELEGATE],
    'MerchantOrderDetail',
  ],
  cancel: [({ world, order }) => cancelOrders(world, storeOf(SHOP), order()), [BUYER], 'CustomerOrderDetail'],
  aftersale: [
    ({ world, paid }) =>
      applyAfterSale(world, buyerOf(BUYER), { orderCode: paid(), typeCode: 'refund_order', title: '其它' }),
    [OWNER, DELEGATE],
    'MerchantOrderDetail',
  ],

  clerkApply: [
    ({ world }) => applyForCard(world, BUYER, SHOP),
    [OWNER, DELEGATE],
    'MerchantsChannelPendingNotice',
  ],
  clerkApplyAgree: [({ answerApplicant }) => answerApplicant(true), [APPLICANT], 'WorkCard'],
  clerkApplyDisagree: [({ answerApplicant }) => answerApplicant(false), [APPLICANT]],
  clerkJoin: [
    ({ world }) => {
      // Must come before the application: with the review skipped the BUYER joins at once, and the
      // OWNER gets `clerkJoin` where `clerkApply` would otherwise be sent.
      skipReview(world).add(SHOP)
      applyForCard(world, BUYER, SHOP)
    },
    [OWNER],
  ],
  clerkLeft: [({ world, card }) => endCard(world, card(), 'holder'), [OWNER]],
  clerkRemoved: [({ world, card }) => endCard(world, card(), 'enterprise'), [PARTNER]],
  clerkRole: [({ world, card }) => changeRole(world, card(), BUSINESS_PARTNER), [PARTNER]],
  permission: [
    ({ control }) => control('delegate', { userId: PARTNER, merchantCode: SHOP, rights: ['news'] }),
    [PARTNER],
  ],
  groupRemoved: [
    ({ world, ask }) => {
      // The group is looked up by its shop, so the act does not depend on the id that the group
      // has in the demo data.
      const { groupId } = enterpriseGroupOf(world, SHOP)!
      return ask(groupManageCalls, 'ImGroupRemovemembers', { groupId, ids: [PARTNER] }, OWNER)
    },
    [PARTNER],
  ],
  groupDissolved: [
    ({ world }) => {
      const group = enterpriseGroupOf(world, SHOP)!
      // Cuts the group down to two people before it is dissolved, so that PARTNER is the only one
      // besides the OWNER whom the message can concern.
      group.affiliations = [OWNER, PARTNER]
      dissolve(world, group)
    },
    [PARTNER],
  ],
  groupApplyAgree: [
    ({ control }) => control('groupApplication', { merchantCode: SHOP, userId: BUYER, status: 1 }),
    [BUYER],
  ],
  groupApplyDisagree: [
    ({ control }) => control('groupApplication', { merchantCode: SHOP, userId: BUYER, status: 2 }),
    [BUYER],
  ],

  merchantCheckInApply: [({ checkIn }) => checkIn(), [BUYER], 'MerchantInfoAuditEdit'],
  merchantCheckInAgree: [({ checkIn }) => checkIn({ merchantType: '365' }), [BUYER], 'MineMerchantManage'],
  merchantPay: [
    async ({ checkIn, submit, control }) => {
      // Passing `submit` in place of `pay` leaves the payment unsettled. The transfer on the next
      // line is then what completes it.
      await checkIn({ stepType: 'stepOfflineOnce' }, submit)
      control('transfer', { userId: BUYER })
    },
    [BUYER],
    'MineMerchantManage',
  ],
  merchantCheckIn: [
    ({ control }) => control('audit', { merchantCode: 'M1021' }),
    ['2021'],
    'MineMerchantManage',
  ],
  merchantDisagree: [
    ({ control }) => control('audit', { merchantCode: 'M1021', refuse: { name: '名称不符' } }),
    ['2021'],
    'MerchantInfoAuditEdit',
  ],
  merchantChangeAuditAgree: [
    ({ control }) => control('audit', { merchantCode: SHOP }),
    [OWNER],
    'MineMerchantManage',
  ],
  merchantChangeAuditDisagree: [
    ({ control }) => control('audit', { merchantCode: SHOP, refuse: { intro: '内容不符' } }),
    [OWNER],
    'MerchantInfoAuditEdit',
  ],
  merchantPayRenew: [({ pay }) => pay('renew', OWNER, {}), [OWNER], 'MineMerchantManage'],
  merchantPayUpgrade: [
    ({ pay }) => pay('upgrade', '2002', { merchantType: 'ultimate' }),
    ['2002'],
    'MineMerchantManage',
  ],
  merchantTips: [
    ({ world }) => {
      // Sets the end of the membership eight days ahead and then lets two days pass, so that six
      // remain. The tip has to come from time running on, not from the setting of the date itself.
      runUntil(world, findEnterprise(world, SHOP), world.now() + 8 * DAY)
      world.clock.advance(2 * DAY)
    },
    [OWNER],
  ],
  branchStoreTicket: [({ control }) => control('ticket', { userId: BRAND_OWNER, amount: 1 }), [BRAND_OWNER]],
  eventTicket: [
    ({ control }) => control('ticket', { userId: OWNER, amount: 1, channel: 'ultimate.renew' }),
    [OWNER],
  ],

  newProduct: [({ shelve }) => shelve(1, { draft: 1, status: 2 }), [BRANCH], 'GroupGoodsDetail'],
  closeProduct: [({ shelve }) => shelve(2), [SELLING_BRANCH], 'GroupGoodsDetail'],
  disableProduct: [
    ({ world, source }) => {
      // The end lies one second ahead and the clock moves by two, so it passes while it is being
      // watched. The watch must start before the clock is advanced.
      watchEnd(world, source({ endTime: world.now() + 1000 }))
      world.clock.advance(2000)
    },
    [SELLING_BRANCH],
    'GroupGoodsDetail',
  ],
  updateProductInfo: [
    ({ world, ask, source }) => {
      // Goes the way of the edit form: the shown source becomes form values, and these become the
      // request again, so that the call gets the fields a real edit would send. `logistictempCode`
      // is blanked after the spread, since an earlier entry would be overwritten by `info`.
      const record = showSource(world, source())
      const { info } = editRequests(sourceValues(record), record)
      return ask(supplyCalls, 'updateProductInfo', { ...info, logistictempCode: undefined }, BRAND_OWNER)
    },
    [SELLING_BRANCH],
    'GroupGoodsManagement',
  ],
  updateProductPrice: [
    ({ world, source }) => changeSourceSkus(world, source(), [{ price: 1 }]),
    [SELLING_BRANCH],
    'GroupGoodsManagement',
  ],
  selfToAgentProduct: [
    ({ ask, source }) => {
      // Turns the source into a self-sold one before it is opened to agents. Code and SKUs come
      // from a single call, because `source` looks among agent sources and this one has just been
      // given another type.
      const { code: productCode, skus } = source({ sourceType: 'self_sell' })
      return ask(supplyCalls, 'updateProductSelfToAgent', { productCode, skus, autoAgent: 0 }, BRAND_OWNER)
    },
    [BRANCH],
    'GroupGoodsDetail',
  ],
  newProductAgent: [({ askForSources }) => askForSources(1), [BRAND_OWNER], 'MerchantsChannelPendingNotice'],
  productAgentAccepted: [({ askForSources }) => askForSources(1, 2), [BRANCH], 'MerchantsChannelCooperator'],
  productAgentAcceptedAll: [
    ({ askForSources }) => askForSources(2, 2),
    [BRANCH],
    'MerchantsChannelCooperator',
  ],
  productAgentRejectedAll: [({ askForSources }) => askForSources(2, 3), [BRANCH]],

  newEvent: [
    ({ ask, offer }) => {
      // Takes the event off the shelf as a draft, so that status 1 on the next line really is a
      // change. The code is kept from this one call, as `offer` would no longer find the event
      // with status 2.
      const { code } = Object.assign(offer(), { draft: 1, status: 2 })
      return ask(shelfCalls, 'eventUpdateStatus', { code, status: 1 }, BRAND_OWNER)
    },
    PARTNERS,
    'MerchantProduct',
  ],
  updateEventPrice: [
    ({ world, offer }) => priceChanged(world, offer(), people(world).get(PARTNERS[0])),
    PARTNERS.slice(1),
    'MerchantProduct',
  ],
  release_news: [
    ({ world, ask }) => {
      // The BUYER follows the brand and two more merchants, and the post below is synced to
      // branches. `whom` names him once all the same, however many of the merchants he follows.
      for (const contentCode of [BRAND, 'M1005', 'M1006'])
        collect(world, BUYER, { type: 'company', contentCode })
      const post = { type: '1', description: '上新', json: [{ type: 'text', value: '上新' }] }
      return ask(newsCalls, 'bizUserMerchantNewAdd', { ...post, syncToBranch: true }, BRAND_OWNER)
    },
    [BUYER],
    'MerchantNewsDetail',
  ],
  live: [
    ({ world }) => {
      // He must follow the shop before it goes on air, or there is nobody to tell when the
      // broadcast starts.
      collect(world, BUYER, { type: 'company', contentCode: SHOP })
      goOnAir(world, findRoom(world, '9001'))
    },
    [BUYER],
    'LivePalyRoomView',
  ],
  videoAgree: [({ reviewVideo }) => reviewVideo(1), [OWNER], 'ShortVideoPage'],
  videoDisAgree: [({ reviewVideo }) => reviewVideo(-1), [OWNER], 'ShortVideoPage'],

  giftPay: [({ gift }) => gift(), [BUYER]],
  giftReceive: [({ gift }) => gift(), [OWNER]],
  type_income: [({ earn }) => earn(900), [BUYER], 'WalletSettlementWaitingBill'],
  type_withdraw: [({ withdraw }) => withdraw(), [BUYER], 'MineWallet'],
  // Two of the demo's envelopes run out.
  type_refund: [({ world }) => world.clock.advance(ENVELOPE_LIFE), [OWNER, DELEGATE], 'MineWallet'],

  promoterIncome: [({ earn }) => earn(900, 'promoter_income'), [BUYER], 'MinePromoter'],
  promoterTips: [
    ({ world }) =>
      creditAnnualFee(world, { promoterId: UPGRADABLE, merchantCode: SHOP, kind: 'renew', fee: 100 }),
    [UPGRADABLE],
    'MinePromoter',
  ],
  promoterAgree: [({ bePromoter }) => bePromoter(true), [BUYER], 'MinePromoter'],
  promoterDisagree: [({ bePromoter }) => bePromoter(false), [BUYER], 'MinePromoterApply'],
  partnerAgree: [({ beAgent }) => beAgent(true), [UPGRADABLE], 'MinePromoter'],
  partnerDisagree: [({ beAgent }) => beAgent(false), [UPGRADABLE], 'MineAgent'],
  partnerCancel: [
    ({ control }) => control('promoterCancel', { userId: UPGRADABLE }),
    [UPGRADABLE],
    'MinePromoter',
  ],

  certificationCheckPass: [({ review }) => review(CERT.passed), [DELEGATE], 'MineAuthc'],
  certificationCheckRefuse: [({ review }) => review(CERT.refused), [DELEGATE], 'MineAuthc'],
  protocolSignReload: [({ control }) => control('signAudit', { fileId: 'A4' }), ['2002'], 'ProtocolSign'],
  feedbackReply: [({ control }) => control('feedbackReply', { id: 1, text: '已修复' }), [BUYER]],
}
