import { pinyin } from '../core/utils/pinyin'

/** How a bank looks: the sign of its icon, and the two colours of its card. */
export interface BankLook {
  sign: string
  colors: [string, string]
}

/** By the initials of the bank's full Chinese name. */
const banks: Record<string, BankLook> = {
  HXYH: { sign: '华', colors: ['#E8505B', '#B3202C'] },
  JTYH: { sign: '交', colors: ['#3C6BC4', '#1D3F8A'] },
  SHPDFZYH: { sign: '浦', colors: ['#3E74B8', '#1B3F73'] },
  XYYH: { sign: '兴', colors: ['#3D83C9', '#17508C'] },
  ZGGSYH: { sign: '工', colors: ['#E8616A', '#B8232F'] },
  ZGJSYH: { sign: '建', colors: ['#3F7FD6', '#164A95'] },
  ZGMSYH: { sign: '民', colors: ['#2FA79B', '#0F6E72'] },
  ZGNYYH: { sign: '农', colors: ['#26A69A', '#08776B'] },
  ZGYH: { sign: '中', colors: ['#D9545E', '#9E1B2B'] },
  ZSYH: { sign: '招', colors: ['#E2565F', '#A81F30'] },
  ZXYH: { sign: '信', colors: ['#E4574C', '#A92A23'] },
}

const anyBank: BankLook = { sign: '', colors: ['#6C7A92', '#3E4A61'] }

const keyOf = (bankName: string) =>
  pinyin(bankName)
    .map(([initial]) => initial)
    .join('')
    .toUpperCase()

/** The look of a bank by its full Chinese name; others share one. */
export const bankLook = (bankName?: string | null): BankLook => banks[keyOf(bankName ?? '')] ?? anyBank
