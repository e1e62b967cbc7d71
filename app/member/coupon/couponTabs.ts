/** The lists of a member's coupons, by the states that each holds. */
export const couponTabs = {
  valid: { label: '可用券', states: ['1'], empty: '你还没有获得任何券' },
  used: { label: '已使用', states: ['2'], empty: '没有已使用的券' },
  invalid: { label: '失效券', states: ['3', '4'], empty: '没有失效的券' },
}

export type CouponTab = keyof typeof couponTabs
