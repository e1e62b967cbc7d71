/** How a bank looks: the sign of its icon, and the two colours of its card. */
export interface BankLook {
  sign: string
  colors: [string, string]
  /** How the numbers of its cards begin. */
  numbers: string[]
}

/** By the bank's full Chinese name. */
const banks: Record<string, BankLook> = {
  华夏银行: { sign: '华', colors: ['#E8505B', '#B3202C'], numbers: ['622630', '622631', '622632'] },
  交通银行: { sign: '交', colors: ['#3C6BC4', '#1D3F8A'], numbers: ['622258', '622260', '622262', '622261'] },
  上海浦东发展银行: { sign: '浦', colors: ['#3E74B8', '#1B3F73'], numbers: ['621792', '622521', '622522'] },
  兴业银行: { sign: '兴', colors: ['#3D83C9', '#17508C'], numbers: ['622908', '622909'] },
  中国工商银行: {
    sign: '工',
    colors: ['#E8616A', '#B8232F'],
    numbers: ['621226', '622200', '622202', '622203', '622208'],
  },
  中国建设银行: {
    sign: '建',
    colors: ['#3F7FD6', '#164A95'],
    numbers: ['436742', '621700', '622280', '622700'],
  },
  中国民生银行: { sign: '民', colors: ['#2FA79B', '#0F6E72'], numbers: ['622615', '622617', '622622'] },
  中国农业银行: {
    sign: '农',
    colors: ['#26A69A', '#08776B'],
    numbers: ['622845', '622846', '622848', '622849'],
  },
  中国银行: { sign: '中', colors: ['#D9545E', '#9E1B2B'], numbers: ['601382', '621660', '621661', '621785'] },
  招商银行: { sign: '招', colors: ['#E2565F', '#A81F30'], numbers: ['621486', '622580', '622588', '622609'] },
  中信银行: { sign: '信', colors: ['#E4574C', '#A92A23'], numbers: ['621771', '622690', '622698'] },
}

const anyBank: BankLook = { sign: '', colors: ['#6C7A92', '#3E4A61'], numbers: [] }

/** The look of a bank by its full Chinese name; others share one. */
export const bankLook = (bankName?: string | null): BankLook => banks[bankName ?? ''] ?? anyBank

/** The full name of the bank that has given out a card; empty for one that is not in the table. */
export const bankOfNumber = (digits: string): string =>
  Object.keys(banks).find(name => banks[name].numbers.some(start => digits.startsWith(start))) ?? ''
