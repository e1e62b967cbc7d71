import { useRef } from 'react'
import { View } from 'react-native'
import { type AgreementLink, AgreementRow, Row } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { useChange } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import type { MerchantServiceItem } from '../../core/types/fees'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { FeeLines } from './FeeLines'
import type { FeeOrder } from './FeeOrder'
import { ticked } from './feeRules'
import { PayWaySelector } from './PayWaySelector'
import { ServiceSelectPopup } from './ServiceSelectPopup'

interface Block {
  order: FeeOrder
}

/** The invite code and the recharge tickets. */
export function FeeCodes({ order, ticketLabel }: Block & { ticketLabel: string }) {
  const [{ promoterCode, bHavePromoter, ticketCode, services }] = useModel(order)
  const tickets = new Set([ticketCode, ...ticked(services).map(one => one.ticketCode)].filter(Boolean))
  return (
    <>
      <Row label="邀请码" value={promoterCode} onPress={bHavePromoter ? null : order.editPromoter} />
      <Row label={ticketLabel} value={[...tickets].join('、')} onPress={order.editTickets} />
    </>
  )
}

/** The rows of the pay way and the pay channel. A hidden row stays mounted: it brings the cashier's sheets. */
export function FeePayment({ order, isHidden = false }: Block & { isHidden?: boolean }) {
  const [{ fee }] = useModel(order)
  if (!fee) return null
  const { way } = order
  return (
    <>
      {!isHidden && (
        <PayWaySelector flags={fee} way={way} onPressPayWay={chosenWay => order.set({ chosenWay })} />
      )}
      <View collapsable={false} style={(isHidden || way === 'stepOfflineOnce') && { display: 'none' }}>
        <PayTypeCashier cashier={order.cashier} showIcon={false} showText height={w1(44)} />
      </View>
    </>
  )
}

/** The lines of the fee and their sum. */
export function FeeSummary({ order, title }: Block & { title: string }) {
  const [{ fee, isFeeFailed, feeProblem }] = useModel(order)
  return (
    <FeeLines
      title={title}
      fee={fee}
      way={order.way}
      isFailed={isFeeFailed}
      problem={feeProblem}
      onReload={order.reload}
    />
  )
}

export function FeeAgreement({ order, links }: Block & { links: AgreementLink[] }) {
  const [{ isAgreed }] = useModel(order)
  const agreed = useRef(links.length)
  // Nobody has agreed yet to what joins the list later.
  useChange(links.length, () => {
    if (links.length > agreed.current) order.set({ isAgreed: false })
    agreed.current = links.length
  })
  return <AgreementRow links={links} checked={isAgreed} onPress={() => order.set({ isAgreed: !isAgreed })} />
}

interface GiftProps extends Block {
  preset: MerchantServiceItem[]
  onChosen: (chosen: MerchantServiceItem[]) => void
}

/** Offers the packages that come with the fee. */
export function GiftPopup({ order, preset, onChosen }: GiftProps) {
  const [{ fee, showsGifts }] = useModel(order)
  if (!showsGifts || !fee) return null
  return (
    <ServiceSelectPopup
      feeInfoData={fee}
      defSelectList={preset}
      selectFunc={onChosen}
      onClose={() => order.set({ showsGifts: false })}
    />
  )
}
