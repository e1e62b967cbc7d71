import { useRef, useState } from 'react'
import { View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Centred, Link, Note, Section, TickRow } from '../../component/form/rows'
import { gated } from '../../component/states/LoginGate'
import { colors } from '../../component/theme'
import { getCheckinType } from '../../core/checkinConstants'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useReply } from '../../core/hooks/useReply'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { popHomeTab } from '../../core/routing/leaveTo'
import type { BoughtServiceItem, MerchantServiceItem } from '../../core/types/fees'
import { AlertDialogNotice } from '../../core/utils/alerts'
import { EnterpriseCancellation } from '../../switch/business/EnterpriseCancellation'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../switch/quick/quickFunctionNav'
import { FeeAgreement, FeeCodes, FeePayment, FeeSummary } from './feeBlocks'
import { ticked, yuan } from './feeRules'
import { MembershipPeriodCard } from './MembershipPeriodCard'
import { type AddServicesParams, ServiceOrder } from './ServiceOrder'
import { TypePage } from './TypePage'

/** A package that consists of others also counts as bought once they all are. */
const isAmong = (bought: BoughtServiceItem[], { code, nodes }: MerchantServiceItem) => {
  const has = (wanted: string) => bought.some(({ serviceCode }) => serviceCode === wanted)
  return has(code) || Boolean(nodes?.length && nodes.every(one => has(one.code)))
}

interface PackageRowProps {
  data: MerchantServiceItem
  /** The user has entered an invite code, with which packages cost less. */
  isInvited: boolean
  isBought: boolean
  onPress: () => void
}

function PackageRow({ data, isInvited, isBought, onPress }: PackageRowProps) {
  const price = isInvited ? data.feep : data.fee
  const label = `${data.name} ${typeof price === 'number' ? yuan(price) : ''}${data.timeText ?? ''}`
  return (
    <TickRow label={label} checked={Boolean(data.isSelect)} onPress={onPress}>
      {isBought && <Note color={colors.success}>已购买</Note>}
      <Link label="详情>" onPress={() => AlertDialogNotice(data.name, data.description ?? '')} />
    </TickRow>
  )
}

/** Value-added services (增值服务): answers those chosen for another fee, or sells them alone. */
export default gated(function MerchantAddServices(params: AddServicesParams) {
  const screen = useScreen()
  const reply = useReply<'MerchantAddServices'>()
  const [state, order] = useModel(() => new ServiceOrder(screen, params))
  const { status, services, bought, enterprise, merchantType, promoterCode } = state
  const quick = useRef<QuickFunctionPopupHandle>(null)
  const [isCancelling, setCancelling] = useState(false)
  const isBuying = order.kind === 'service'
  useMount(order.start)
  useReturn(order.comeBack)
  return (
    <TypePage
      merchantType={merchantType || getCheckinType(enterprise)}
      title="增值服务"
      status={status}
      onBack={screen.exitView}
      onQuick={() => quick.current?.showQuick()}
    >
      <Section title="增值服务">
        {services.map((one, index) => (
          <PackageRow
            key={one.code}
            data={one}
            isInvited={Boolean(promoterCode)}
            isBought={isAmong(bought, one)}
            onPress={() => order.toggleService(index)}
          />
        ))}
        <Note>*可同时选择多个增值服务包</Note>
      </Section>
      {order.kind !== 'checkin' && (
        <MembershipPeriodCard merchantData={enterprise} havePayServicesList={bought} />
      )}
      {isBuying && (
        <Section title="缴费信息">
          <FeeCodes order={order} ticketLabel="使用充值券" />
          <FeePayment order={order} />
        </Section>
      )}
      <FeeSummary order={order} title="缴费金额" />
      {isBuying ? (
        <View>
          <FeeAgreement order={order} links={order.agreements} />
          <BigButton label={bought.length ? '立即续费增值服务' : '立即开通增值服务'} onPress={order.buy} />
          <Centred>
            <Link label="注销企业" color={colors.muted} onPress={() => setCancelling(true)} />
          </Centred>
        </View>
      ) : (
        <BigButton
          label="确定"
          // Without a list nobody has unticked anything.
          onPress={() => (services.length ? reply(ticked(services)) : screen.exitView())}
        />
      )}
      <EnterpriseCancellation
        visible={isCancelling}
        onClose={() => setCancelling(false)}
        onCancelled={() => popHomeTab()}
      />
      <QuickFunctionPopup ref={quick} routerType={quickFunctionKeys.ADD_SERVICES} />
    </TypePage>
  )
})
