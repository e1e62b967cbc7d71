import { Section } from '../../component/form/rows'
import { gated } from '../../component/states/LoginGate'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { MERCHANT_STATUS_PASTDUE, MERCHANT_STATUS_PSAA } from '../../core/merchantTypes'
import { TOOLKIT_AGREEMENT } from '../parts/agreements'
import { PictureButton } from '../parts/artwork'
import { AddedServicesList } from './AddedServicesList'
import { CheckinRulesPopup } from './CheckinRulesPopup'
import { FeeAgreement, FeeCodes, FeePayment, FeeSummary } from './feeBlocks'
import { MembershipPeriodCard } from './MembershipPeriodCard'
import { FunctionRows, TypePage } from './TypePage'
import { UpgradeOrder, type UpgradeParams } from './UpgradeOrder'

/** The types to choose from, or what the only one is called. */
const titleOf = (order: UpgradeOrder) => {
  const { options, merchantType, enterprise } = order.state
  const tabs = options.map(one => ({ key: one.merchantType, name: getMerchantTypeName(one.merchantType) }))
  if (tabs.length > 1)
    return (
      <TopTabBar
        look="light"
        align="center"
        tabs={tabs}
        selected={merchantType!}
        onSelect={order.selectTarget}
        style={{ backgroundColor: 'transparent' }}
      />
    )
  const isMaker =
    enterprise?.merchantType === 'channel' &&
    [MERCHANT_STATUS_PSAA, MERCHANT_STATUS_PASTDUE].includes(Number(enterprise.status))
  return isMaker && tabs[0]?.key === 'ultimate' ? '厂家升级旗舰店' : (tabs[0]?.name ?? '')
}

/** Upgrades the enterprise to a brand maker or a flagship. */
export default gated(function MerchantUpgrade(params: UpgradeParams) {
  const screen = useScreen()
  const [state, order] = useModel(() => new UpgradeOrder(screen, params))
  const { status, enterprise, bought, services, functionList } = state
  const { target } = order
  useMount(order.start)
  useReturn(order.comeBack)
  return (
    <TypePage merchantType={target} title={titleOf(order)} status={status} onBack={screen.exitView}>
      <Section>
        <FunctionRows
          merchantType={target}
          functionList={functionList}
          hasFlagshipBadge={target === 'ultimate'}
          onReload={state.areFunctionsLost ? order.reloadFunctions : undefined}
        />
      </Section>
      <MembershipPeriodCard merchantData={enterprise} havePayServicesList={bought} />
      <AddedServicesList servicesList={services} onPressSelect={order.toggleService} />
      <Section title="企业信息">
        <FeeCodes order={order} ticketLabel="使用充值券" />
        <FeePayment order={order} />
      </Section>
      <FeeSummary order={order} title="升级缴费" />
      <CheckinRulesPopup />
      {target && (
        <PictureButton merchantType={target} name="upgrade" label="立即升级" onPress={order.submit} />
      )}
      {services.length > 0 && (
        <FeeAgreement order={order} links={[{ ...TOOLKIT_AGREEMENT, title: undefined }]} />
      )}
    </TypePage>
  )
})
