import { useRef } from 'react'
import { Row, Section } from '../../component/form/rows'
import { gated } from '../../component/states/LoginGate'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../switch/quick/quickFunctionNav'
import { PictureButton } from '../parts/artwork'
import { AddedServicesList } from './AddedServicesList'
import { CheckinRulesPopup } from './CheckinRulesPopup'
import { FeeAgreement, FeeCodes, FeePayment, FeeSummary, GiftPopup } from './feeBlocks'
import { priceText } from './feeRules'
import { MembershipPeriodCard, TabStrip } from './MembershipPeriodCard'
import { PeriodOrder, type UpgradeRenewParams } from './PeriodOrder'
import { FunctionRows, TypePage } from './TypePage'

/** Pays a further period, of the present type or of a higher one. */
export default gated(function MerchantUpgradeRenew(params: UpgradeRenewParams) {
  const screen = useScreen()
  const [state, order] = useModel(() => new PeriodOrder(screen, params))
  const { status, enterprise, bought, services, functionList, options, fee, merchantType } = state
  const quick = useRef<QuickFunctionPopupHandle>(null)
  useMount(order.start)
  useReturn(order.comeBack)

  const tabs = options.map(one => ({ key: one.merchantType, name: one.title }))
  const isRenewal = merchantType === enterprise?.merchantType
  const [line] = fee?.list ?? []
  return (
    <TypePage
      merchantType={merchantType}
      title="升级企业"
      status={status}
      onBack={screen.exitView}
      onQuick={() => quick.current?.showQuick()}
    >
      <Section title={tabs.length === 1 ? tabs[0].name : undefined}>
        {tabs.length > 1 && (
          <TabStrip
            tabs={tabs}
            selected={merchantType ?? ''}
            onSelect={key => fee && order.selectType(key)}
          />
        )}
        <FunctionRows
          merchantType={merchantType}
          functionList={functionList}
          onReload={state.areFunctionsLost ? order.reloadFunctions : undefined}
        />
      </Section>
      <MembershipPeriodCard merchantData={enterprise} havePayServicesList={bought} />
      {Boolean(merchantType) && (
        <AddedServicesList
          servicesList={services}
          onPressSelect={order.toggleService}
          onPressMoreService={order.choosePackages}
        />
      )}
      <Section title="企业信息">
        <Row
          label={getMerchantTypeName(fee?.merchantType)}
          value={fee ? priceText({ fee: line?.feeRaw, text: line?.text }) : ''}
        />
        <FeeCodes order={order} ticketLabel="使用充值券续费" />
        <FeePayment order={order} />
      </Section>
      <FeeSummary order={order} title="缴费信息" />
      <CheckinRulesPopup />
      <PictureButton
        merchantType={merchantType}
        name={isRenewal ? 'renew' : 'ruzhu'}
        label={isRenewal ? '立即续费' : '立即升级'}
        onPress={order.submit}
      />
      <FeeAgreement order={order} links={order.agreements} />
      <GiftPopup order={order} preset={[]} onChosen={order.takeGifts} />
      <QuickFunctionPopup ref={quick} routerType={quickFunctionKeys.RENEW} />
    </TypePage>
  )
})
