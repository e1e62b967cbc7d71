import type { InOf } from '../../app/core/call'
import { bankCardCalls } from '../../app/core/calls/bankCards'
import type { Flag } from '../../app/core/types/basics'
import type { BankCardRecord } from '../../app/core/types/payment'
import { spendPinCheck } from '../account/pins'
import { type Answers, answers, type Received } from '../core/answers'
import { once } from '../core/once'
import { refuse } from '../core/refusal'
import { table } from '../core/table'
import { piece, type World } from '../core/world'

const rows = table(
  ['userId', 'name', 'bank', 'number', 'phone'] as const,
  `
  1001 | 林晓岚 | 中国工商银行 | 6222021001123451234 | 13800000001
  1001 | 林晓岚 | 招商银行     | 6225881002345675678 | 13800000001
  1008 | 许知远 | 中国建设银行 | 6217001003456788899 | 13800000008
`,
)

/** Cards that people have bound, by their owner. */
export const bankCards = piece(() =>
  rows.map(({ userId, name, bank, number, phone }, i) => {
    const isFirst = rows.findIndex(one => one.userId === userId) === i
    const record: BankCardRecord = {
      id: String(i + 1),
      bank,
      bankName: bank,
      bankCard: number,
      bankCode: '',
      name,
      idCard: '330106199001011234',
      phone,
      isDefault: isFirst ? 1 : 0,
      isDefaultEnum: isFirst ? 'YES' : 'NO',
      isCompanyAccount: 0,
    }
    return { userId, record }
  }),
)

export const cardsOf = (world: World, userId: string): BankCardRecord[] =>
  bankCards(world)
    .filter(one => one.userId === userId)
    .map(({ record }) => record)

/** Keeps a card that somebody binds or changes. */
const saving = (isCompanyAccount: Flag): Answers<typeof bankCardCalls>['bankerCard_save'] => {
  const save = once(bankCards, (sent: Received<InOf<typeof bankCardCalls.bankerCard_save>>, context) => {
    const { world, user } = context
    const {
      id,
      name = '',
      bankCard = '',
      phone = '',
      bank = '',
      bankName = '',
      bankCode = '',
      idCard = '',
    } = sent
    if (!name || !/^\d{12,19}$/.test(bankCard)) refuse('银行卡信息不正确，请核对后重试', 'card.invalid')
    const cards = bankCards(world)
    const own = cards.filter(one => one.userId === user.id)
    if (own.some(({ record }) => record.bankCard === bankCard && record.id !== id)) refuse('该银行卡已绑定')
    const present = own.find(({ record }) => record.id === id)
    if (id && !present) refuse('银行卡不存在')
    const isDefault = sent.isDefault === '1' || own.length === 0
    if (isDefault) for (const { record } of own) Object.assign(record, { isDefault: 0, isDefaultEnum: 'NO' })
    const record: BankCardRecord = {
      id: id ?? String(Math.max(0, ...cards.map(one => Number(one.record.id))) + 1),
      name,
      bankCard,
      phone,
      bank,
      bankName,
      bankCode,
      idCard,
      isDefault: isDefault ? 1 : 0,
      isDefaultEnum: isDefault ? 'YES' : 'NO',
      isCompanyAccount,
    }
    if (present) Object.assign(present.record, record)
    else cards.push({ userId: user.id, record })
    context.message = id ? '银行卡已修改' : '银行卡绑定成功'
    return null
  })
  return (sent, context) => {
    spendPinCheck(context)
    return save(sent, context)
  }
}

export const bankCardEndpoints = answers(bankCardCalls, {
  bankerCard_save: saving(0),
  bankerCard_save_company: saving(1),

  bankerCard_unbind({ id }, context) {
    const { world, user } = context
    spendPinCheck(context)
    const cards = bankCards(world)
    const place = cards.findIndex(({ userId, record }) => userId === user.id && record.id === id)
    if (place < 0) refuse('银行卡不存在')
    const [{ record }] = cards.splice(place, 1)
    const [next] = cardsOf(world, user.id)
    if (record.isDefault && next) Object.assign(next, { isDefault: 1, isDefaultEnum: 'YES' })
    context.message = '银行卡已解绑'
    return null
  },
})
