import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { useMount } from '../../core/hooks/lifetime'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { CouponRecord } from '../../core/types/coupon'
import { UNKNOWN } from '../../core/utils/money'
import { CouponChoice } from '../coupon/CouponChoice'
import { vipApi } from '../vipApi'

export interface BalanceRechargeCouponSelectParams {
  storeCode: string
  priceYuan: number
  defSelectCouponCode?: string
}

export interface BalanceRechargeCouponChoice {
  /** Missing when the member wants none. */
  coupon?: CouponRecord
}

const LIMIT = 20

/** The choice of the one coupon that adds to a charge. */
export default function BalanceRechargeCouponSelect({
  storeCode,
  priceYuan,
  defSelectCouponCode,
}: BalanceRechargeCouponSelectParams) {
  const { latest } = useScreen()
  const reply = useReply<'BalanceRechargeCouponSelect'>()
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>('loading')
  const [coupons, setCoupons] = useState<CouponRecord[]>([])
  const [chosen, setChosen] = useState<CouponRecord>()
  /** What the chosen coupon adds; null until the platform has said so. */
  const [bonusYuan, setBonusYuan] = useState<string | null>(null)
  const charge = { userCode: d.user?.code, storeCode, price: priceYuan }

  const choose = async (coupon?: CouponRecord) => {
    setChosen(coupon)
    setBonusYuan(coupon ? null : '0.00')
    const couponCodes = JSON.stringify([coupon?.code])
    const asked = coupon ? vipApi.checkPreChangeReturnCouponPrice({ ...charge, couponCodes }) : null
    const answer = await latest(Promise.resolve(asked), 'price')
    if (answer?.success) setBonusYuan(answer.data.couponPriceYuan)
    else toast(answer?.message)
  }

  const loadAll = async () => {
    const all: CouponRecord[] = []
    for (let index = 1; ; index++) {
      const answer = await vipApi.checkPreChangeReturnCouponList({ ...charge, index, limit: LIMIT })
      if (!answer.success) return answer
      const further = answer.data.filter(({ code }) => !all.some(one => one.code === code))
      all.push(...further)
      if (further.length < LIMIT) return { ...answer, data: all }
    }
  }

  const load = async () => {
    const answer = await latest(loadAll())
    if (!answer) return
    const found = (answer.success && answer.data) || []
    setStatus(answer.success ? 'content' : 'error')
    setCoupons(found)
    choose(found.find(({ code }) => code === defSelectCouponCode))
  }
  useMount(load)

  return (
    <Page back title="我的券" status={status} onRetry={load} scroll={false}>
      <CouponChoice
        coupons={coupons}
        selected={chosen ? [chosen] : []}
        savingLabel="加赠"
        savingYuan={bonusYuan ?? UNKNOWN}
        onPress={coupon => choose(coupon.code === chosen?.code ? undefined : coupon)}
        onSure={() => reply({ coupon: chosen })}
      />
    </Page>
  )
}
