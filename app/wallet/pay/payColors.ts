/** Colours of the pay apps' marks, and of the ground behind the sheets of a payment. */
export const payColors = {
  backdrop: '#40404030',
  wechat: '#1AAD19',
  alipay: '#1677FF',
  unionPay: ['#D7263D', '#0B4F8A', '#00857C'],
}
