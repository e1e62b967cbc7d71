/** Why a text is not allowed as a room's password, or null. */
export const passwordRefusal = (text: string): string | null => {
  if (!text) return '密码不能为空'
  if (/\D/.test(text)) return '密码只能由3～6位纯数字构成'
  return text.length < 3 || text.length > 6 ? '密码必须大于等于三位数，小于等于六位数' : null
}
