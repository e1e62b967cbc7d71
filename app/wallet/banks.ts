/** The light and the dark colour of a bank's card, by the bank's full Chinese name. */
const bankColors: Record<string, [string, string]> = {
  华夏银行: ['#E8505B', '#B3202C'],
  交通银行: ['#3C6BC4', '#1D3F8A'],
  上海浦东发展银行: ['#3E74B8', '#1B3F73'],
  兴业银行: ['#3D83C9', '#17508C'],
  中国工商银行: ['#E8616A', '#B8232F'],
  中国建设银行: ['#3F7FD6', '#164A95'],
  中国民生银行: ['#2FA79B', '#0F6E72'],
  中国农业银行: ['#26A69A', '#08776B'],
  中国银行: ['#D9545E', '#9E1B2B'],
  招商银行: ['#E2565F', '#A81F30'],
  中信银行: ['#E4574C', '#A92A23'],
}
const otherBankColors: [string, string] = ['#6C7A92', '#3E4A61']

/** The sign of a bank's icon, and how the numbers of its cards begin, by the bank's full Chinese name. */
const banks: Record<string, { sign: string; numbers: string[] }> = {
  华夏银行: { sign: '华', numbers: ['622630', '622631', '622632'] },
  交通银行: { sign: '交', numbers: ['622258', '622260', '622262', '622261'] },
  上海浦东发展银行: { sign: '浦', numbers: ['621792', '622521', '622522'] },
  兴业银行: { sign: '兴', numbers: ['622908', '622909'] },
  中国工商银行: { sign: '工', numbers: ['621226', '622200', '622202', '622203', '622208'] },
  中国建设银行: { sign: '建', numbers: ['436742', '621700', '622280', '622700'] },
  中国民生银行: { sign: '民', numbers: ['622615', '622617', '622622'] },
  中国农业银行: { sign: '农', numbers: ['622845', '622846', '622848', '622849'] },
  中国银行: { sign: '中', numbers: ['601382', '621660', '621661', '621785'] },
  招商银行: { sign: '招', numbers: ['621486', '622580', '622588', '622609'] },
  中信银行: { sign: '信', numbers: ['621771', '622690', '622698'] },
}

/** How a bank looks. Banks that are not in the table share one look, without a sign. */
export const bankLook = (bankName?: string | null): { sign: string; light: string; dark: string } => {
  const [light, dark] = bankColors[bankName ?? ''] ?? otherBankColors
  return { sign: banks[bankName ?? '']?.sign ?? '', light, dark }
}

/** The full name of the bank that has given out a card; empty for one that is not in the table. */
export const bankOfNumber = (digits: string): string =>
  Object.keys(banks).find(name => banks[name].numbers.some(start => digits.startsWith(start))) ?? ''
