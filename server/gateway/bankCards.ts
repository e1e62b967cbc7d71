import type { BankCardRecord } from '../../app/core/types/payment'
import { table } from '../table'
import { piece, type World } from '../world'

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
