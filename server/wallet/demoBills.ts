import { CERT } from '../../app/core/calls/certification'
import { settlementStatus } from '../../app/core/types/settlement'
import { DAY } from '../../app/core/utils/dates'
import { certifications } from '../account/certifications'
import { table } from '../core/table'
import { bankCards } from '../gateway/bankCards'
import { people } from '../people/people'
import { type Booking, book, ledger, modeOf } from './ledger'
import { withdrawals } from './withdrawals'

const OWNER = '1002'
/** Incomes older than this many days have been withdrawn. */
const LAST_WITHDRAWAL = 30

/** Money that went from one person to another; `ago` is days. */
const rows = table(
  ['kind', 'from', 'to', 'yuan', 'ago'] as const,
  `
  tip      | 3001 | 1002 | 6.6  | 2
  tip      | 3004 | 1002 | 18   | 5
  tip      | 1002 | 2002 | 8.8  | 6
  tip      | 3006 | 1002 | 5.2  | 11
  tip      | 3008 | 1002 | 66   | 34
  tip      | 1002 | 2003 | 20   | 38
  tip      | 3010 | 1002 | 28   | 47
  envelope | 2002 | 1002 | 12.5 | 3
  envelope | 1002 | 3002 | 50   | 9
  envelope | 2003 | 1002 | 8.88 | 16
  envelope | 1002 | 3003 | 16.8 | 22
  envelope | 2004 | 1002 | 88   | 41
  fee      | 1002 |      | 3980 | 120
`,
)

const KINDS: Record<string, [Booking['relationType'], string, string]> = {
  tip: ['relation_type_gift', '打赏-给', '打赏-来自'],
  envelope: ['relation_type_group', '红包-发给', '红包-来自'],
  fee: ['relation_type_merchant_pay', '企业入驻年费', ''],
}

ledger.alsoSeed((_, world) => {
  for (const [place, { kind, from, to, yuan, ago }] of rows.entries()) {
    const [relationType, paid, received] = KINDS[kind]
    const [payer, payee] = [from, to].map(id => people(world).get(id)?.user)
    const bill = {
      relationType,
      relationCode: String(770_001 + place),
      amount: Math.round(Number(yuan) * 100),
      tradingTime: world.now() - Number(ago) * DAY,
      relation: { fromUserId: from },
    }
    const summary = paid + (payee?.nickname ?? '')
    book(world, {
      ...bill,
      userId: from,
      type: 'type_pay',
      summary,
      picture: payee?.headimg,
      payMode: 'WEIXIN_GZH',
    })
    if (!payee) continue
    book(world, {
      ...bill,
      userId: to,
      type: 'type_income',
      summary: received + payer?.nickname,
      picture: payer?.headimg,
      status:
        to === OWNER && Number(ago) > LAST_WITHDRAWAL
          ? settlementStatus.settled
          : settlementStatus.withdrawable,
    })
  }
})

withdrawals.alsoSeed((all, world) => {
  const createdTime = world.now() - LAST_WITHDRAWAL * DAY
  const bills = ledger(world).filter(
    ({ userId, type, status, tradingTime }) =>
      userId === OWNER &&
      type === 'type_income' &&
      status === settlementStatus.settled &&
      tradingTime < createdTime,
  )
  const base = { userId: OWNER, bills: bills.filter(bill => modeOf(bill) === 'order') }
  const promotion = { userId: OWNER, bills: bills.filter(bill => modeOf(bill) === 'merchant') }
  const result = '收款户名与账号不符'
  all.push(
    {
      ...promotion,
      code: 'W100001',
      bank: '中国工商银行',
      state: 'arrived',
      createdTime: createdTime - 60 * DAY,
    },
    { ...base, code: 'W100002', bank: '杭州银行', state: 'refused', result, createdTime: createdTime - DAY },
    { ...base, code: 'W100003', bank: '中国农业银行', state: 'arrived', createdTime },
  )
})

/** A promotion income that he has earned and withdrawn long ago. */
ledger.alsoSeed((_, world) =>
  book(world, {
    userId: OWNER,
    type: 'type_income',
    relationType: 'relation_type_merchant_pay',
    relationCode: '770100',
    batchNum: 'promoter_income',
    amount: 20_000,
    summary: '推荐入驻奖励',
    status: settlementStatus.settled,
    tradingTime: world.now() - 100 * DAY,
  }),
)

const holder = { name: '周启明', idCard: '330106199001011234', phone: '13800000002' }

bankCards.alsoSeed(all => {
  const bank = '中国农业银行'
  const personal = { bank, bankName: bank, bankCard: '6228481004567896688', bankCode: '' }
  const company = {
    bank: '',
    bankName: '杭州银行西湖支行',
    bankCard: '3301040160001232046',
    bankCode: '313331000014',
  }
  all.push(
    {
      userId: OWNER,
      record: { ...holder, ...personal, id: '101', isDefault: 1, isDefaultEnum: 'YES', isCompanyAccount: 0 },
    },
    {
      userId: OWNER,
      record: {
        ...holder,
        ...company,
        name: '杭州青禾鲜果有限公司',
        id: '102',
        isDefault: 0,
        isDefaultEnum: 'NO',
        isCompanyAccount: 1,
      },
    },
  )
})

certifications.alsoSeed(all => {
  const own = all.get(OWNER) ?? []
  if (own.some(({ type }) => type === 'license')) return
  const bankCardData = { ...holder, bankCard: '6222021001987653021' }
  const licence = {
    name: '杭州青禾鲜果有限公司',
    url: '91330106MA2QH00018',
    urls: '[]',
    corpName: holder.name,
  }
  all.set(OWNER, [...own, { type: 'license', status: CERT.passed, ...licence, bankCardData }])
})
