import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { Centred, Note, Section } from '../../component/form/rows'
import { gated } from '../../component/states/LoginGate'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../core/hooks/useScreen'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { AddedServicesList } from '../fees/AddedServicesList'
import { CheckinRulesPopup } from '../fees/CheckinRulesPopup'
import { FeeAgreement, FeeCodes, FeePayment, FeeSummary, GiftPopup } from '../fees/feeBlocks'
import { ticked } from '../fees/feeRules'
import { neededPapers } from '../materials/materialRules'
import { CheckinFlowBanner } from '../parts/artwork'
import { ApplicantForm } from './ApplicantForm'
import { CheckinOrder, type EnterParams } from './CheckinOrder'

/** The check-in form with its fee and payment. */
export default gated(function MerchantEnter(params: EnterParams) {
  const screen = useScreen()
  const [{ status, services }, order] = useModel(() => new CheckinOrder(screen, params))
  const { checkinType } = order
  const leave = useAskBeforeLeaving({ isEdited: order.isTyped })
  useMount(order.loadFee)
  return (
    <FormPage title={`${getMerchantTypeName(checkinType)}入驻`} back={leave} status={status}>
      <CheckinFlowBanner checkinType={checkinType} />
      <ApplicantForm fields={order.applicant} checkinType={checkinType} />
      <AddedServicesList
        servicesList={services}
        onPressSelect={order.toggleService}
        onPressMoreService={order.choosePackages}
      />
      <Section title="缴费信息">
        <FeeCodes order={order} ticketLabel="使用充值券" />
        <FeePayment order={order} />
      </Section>
      <FeeSummary order={order} title="缴费金额" />
      {checkinType !== '365' && (
        <Centred>
          <Note>{`平台审核需要${neededPapers(checkinType)}`}</Note>
        </Centred>
      )}
      <CheckinRulesPopup />
      <FeeAgreement order={order} links={order.agreements} />
      <BigButton label="确认入驻" onPress={order.submit} />
      <GiftPopup order={order} preset={ticked(services)} onChosen={order.takeGifts} />
    </FormPage>
  )
})
