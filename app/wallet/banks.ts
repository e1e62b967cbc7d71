/** How a bank looks: the sign of its icon, and the two colours of its card. */
export interface BankLook {
  sign: string
  colors: [string, string]
}

/** By the bank's full Chinese name. */
const banks: Record<string, BankLook> = {
  华夏银行: { sign: '华', colors: ['#E8505B', '#B3202C'] },
  交通银行: { sign: '交', colors: ['#3C6BC4', '#1D3F8A'] },
  上海浦东发展银行: { sign: '浦', colors: ['#3E74B8', '#1B3F73'] },
  兴业银行: { sign: '兴', colors: ['#3D83C9', '#17508C'] },
  中国工商银行: { sign: '工', colors: ['#E8616A', '#B8232F'] },
  中国建设银行: { sign: '建', colors: ['#3F7FD6', '#164A95'] },
  中国民生银行: { sign: '民', colors: ['#2FA79B', '#0F6E72'] },
  中国农业银行: { sign: '农', colors: ['#26A69A', '#08776B'] },
  中国银行: { sign: '中', colors: ['#D9545E', '#9E1B2B'] },
  招商银行: { sign: '招', colors: ['#E2565F', '#A81F30'] },
  中信银行: { sign: '信', colors: ['#E4574C', '#A92A23'] },
}

const anyBank: BankLook = { sign: '', colors: ['#6C7A92', '#3E4A61'] }

/** The look of a bank by its full Chinese name; others share one. */
export const bankLook = (bankName?: string | null): BankLook => banks[bankName ?? ''] ?? anyBank
