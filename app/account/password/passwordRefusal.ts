/** Why a new login password cannot be used; null when it can. */
export const passwordRefusal = (password: string): string | null => {
  if (password.length < 6 || password.length > 18) return '请输入6-18位的密码'
  return password.includes(' ') ? '密码不能包含空格' : null
}
