import { useState } from 'react'
import { Page } from '../component/layout/Page'
import { useMount } from '../core/hooks/lifetime'
import { useLatest } from '../core/hooks/useLatest'
import { useReply } from '../core/hooks/useReply'
import { useScreen } from '../core/hooks/useScreen'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { CouponRecord } from '../core/types/coupon'
import { UNKNOWN, yuan2fen } from '../core/utils/money'
import type { SkuChoice } from './calls'
import { CouponChoice } from './coupon/CouponChoice'
import { couponRefusal, isLimited } from './couponRules'
import { vipApi } from './vipApi'

export interface MerchantProductCouponSelectParams
  extends Omit<SkuChoice, 'userCode' | 'couponCodes' | 'couponIds'> {
  /** The codes chosen earlier. They are selected again once the coupons have loaded. */
  defSelectCouponCodeList?: string[]
  couponIds?: string[]
  /** What the order costs; without it every coupon may join. */
  priceYuan?: number | string
}

const codesOf = (coupons: CouponRecord[]) => coupons.map(({ code }) => code)

/**
 * The choice among the member coupons for one SKU that is bought at once. Answers their codes, in the order
 * chosen.
 */
export default function MerchantProductCouponSelect({
  defSelectCouponCodeList,
  couponIds,
  priceYuan,
  ...sku
}: MerchantProductCouponSelectParams) {
  const { latest } = useScreen()
  const reply = useReply<'MerchantProductCouponSelect'>()
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>('loading')
  const [isRefreshing, setRefreshing] = useState(false)
  const [coupons, setCoupons] = useState<CouponRecord[]>([])
  /** The selected coupons in the order of their choice. Null until the coupons have loaded. */
  const [selected, setSelected] = useState<CouponRecord[] | null>(null)
  const latestSelected = useLatest(selected)
  const [saving, setSaving] = useState({ savingYuan: '0', isLimited: false })

  const choiceOf = (codes?: string[]): SkuChoice => {
    const { storeCode, eventCode, onshelfCode, productCode, properties, number, inviteCode } = sku
    return {
      storeCode,
      eventCode,
      onshelfCode,
      productCode,
      properties,
      number,
      inviteCode,
      userCode: d.user?.code,
      couponCodes: codes && JSON.stringify(codes),
      couponIds: couponIds?.length ? JSON.stringify(couponIds) : undefined,
    }
  }

  /** Selects coupons and asks what they save. Only the newest answer counts. */
  const select = async (next: CouponRecord[]) => {
    setSelected(next)
    if (!d.user) return
    const answer = await latest(vipApi.checkSkuReturnCouponPrice(choiceOf(codesOf(next))), 'price')
    if (!answer) return
    if (!answer.success) {
      setSaving({ savingYuan: UNKNOWN, isLimited: false })
      return toast(answer.message)
    }
    const { couponPriceYuan: savingYuan = '0' } = answer.data
    setSaving({ savingYuan, isLimited: isLimited(next, priceYuan, yuan2fen(savingYuan)) })
  }

  const load = async () => {
    if (!d.user) return setStatus('content')
    setRefreshing(true)
    const codes = selected ? codesOf(selected) : defSelectCouponCodeList
    const choice = { ...choiceOf(codes), provinceCode: sku.provinceCode }
    const answer = await latest(vipApi.checkSkuReturnCouponList(choice))
    if (!answer) return
    setRefreshing(false)
    const list = answer.success && answer.data
    setStatus(list || latestSelected.current ? 'content' : 'error')
    if (!list) return toast(answer.message)
    setCoupons(list)
    const wanted = latestSelected.current ? codesOf(latestSelected.current) : (defSelectCouponCodeList ?? [])
    select(wanted.flatMap(code => list.find(one => one.code === code) ?? []))
  }
  useMount(load)

  const press = (coupon: CouponRecord) => {
    const present = selected ?? []
    const others = present.filter(({ id }) => id !== coupon.id)
    if (others.length < present.length) return select(others)
    const refusal = couponRefusal(coupon, present, priceYuan)
    if (refusal) toast(refusal)
    else select([...present, coupon])
  }

  return (
    <Page back title="我的券" status={status} onRetry={load} scroll={false}>
      <CouponChoice
        coupons={coupons}
        selected={selected ?? []}
        {...saving}
        refreshing={isRefreshing}
        onRefresh={load}
        onPress={press}
        onSure={() => reply(codesOf(selected ?? []))}
      />
    </Page>
  )
}
