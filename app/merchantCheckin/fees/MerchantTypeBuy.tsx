import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { InputRow, Note, Row, Section } from '../../component/form/rows'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { UNKNOWN } from '../../core/utils/money'
import { contractLinks } from '../parts/agreements'
import { CardPreview } from './CardPreview'
import { FeeAgreement, FeePayment, FeeSummary } from './feeBlocks'
import { yuan } from './feeRules'
import { type TypeBuyParams, TypeOrder } from './TypeOrder'

interface CodeRowProps {
  order: TypeOrder
  label: string
  field: 'ticketCode' | 'promoterCode'
  placeholder: string
}

/** A code that is typed in place. The fee is asked for again once the field is left. */
function CodeRow({ order, label, field, placeholder }: CodeRowProps) {
  const [state] = useModel(order)
  return (
    <InputRow
      label={label}
      placeholder={placeholder}
      value={state[field]}
      onChangeText={text => order.set({ [field]: text })}
      onBlur={order.askAgain}
    />
  )
}

/** Buys a type, by default the smart card, beside the enterprise's own. */
export default gated(function MerchantTypeBuy(params: TypeBuyParams) {
  const screen = useScreen()
  const [state, order] = useModel(() => new TypeOrder(screen, params))
  const { status, enterprise, fee, isFeeFailed, functionList, merchantType, bHavePromoter, promoterCode } =
    state
  useMount(order.followKeyboard)
  useMount(order.start)
  return (
    <FormPage title={`购买${getMerchantTypeName(merchantType)}`} back status={status}>
      <CardPreview enterprise={enterprise} />
      {fee && (
        <Section title={fee.title}>
          {functionList.length > 0 && <Note>{functionList.map(one => one.title).join('，')}</Note>}
          <CodeRow order={order} label="充值券" field="ticketCode" placeholder="点击输入充值券码" />
          {bHavePromoter ? (
            <Row label="邀请码" value={promoterCode} />
          ) : (
            <CodeRow order={order} label="邀请码" field="promoterCode" placeholder="点击输入邀请码" />
          )}
          <Row label="合计">
            <AppText style={[type.heading, { color: colors.main }]}>
              {isFeeFailed ? UNKNOWN : yuan(fee.fee)}
            </AppText>
          </Row>
          <FeePayment order={order} isHidden />
        </Section>
      )}
      {isFeeFailed && <FeeSummary order={order} title="缴费金额" />}
      {Boolean(fee?.protocol) && <FeeAgreement order={order} links={contractLinks(fee)} />}
      <BigButton label="立即支付" onPress={order.submit} />
    </FormPage>
  )
})
