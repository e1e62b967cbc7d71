import { Keyboard } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { InputRow, Note, Row, Section } from '../../component/form/rows'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { profile } from '../../core/account/profile'
import { isUnfinished } from '../../core/checkinConstants'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { FeeQuery } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { contractLinks } from '../parts/agreements'
import { CardPreview } from './CardPreview'
import { FeeScreen, initialFeeState } from './FeeScreen'
import { yuan } from './feeRules'

export interface TypeBuyParams {
  merchantType?: string | null
  go_back_key?: string
}

/** Buys a type, by default the smart card, beside the enterprise's own. */
export default class MerchantTypeBuy extends FeeScreen<TypeBuyParams> {
  protected kind = 'merchantTypeBuy' as const
  state = initialFeeState({ merchantType: this.params.merchantType ?? '365' })
  private sentCodes = ''

  protected async start() {
    const keyboard = Keyboard.addListener('keyboardDidHide', this.askAgain)
    this.hold(() => keyboard.remove())
    this.loadFunctions(this.state.merchantType!)
    await this.loadReferrer()
    this.update({}, this.askAgain)
  }

  protected feeQuery(): FeeQuery {
    const { merchantType: buyType, promoterCode, ticketCode } = this.state
    return { buyType, promoterCode, ticketCode }
  }

  protected orderParams() {
    return this.feeQuery()
  }

  /** Asks for the fee when the codes differ from those sent last. */
  private askAgain = () => {
    const codes = JSON.stringify(this.feeQuery())
    if (codes !== this.sentCodes) this.loadFee()
    this.sentCodes = codes
  }

  private submit = () => {
    const fee = this.payableFee()
    if (!fee) return this.state.isFeeFailed ? void this.loadFee() : this.askAgain()
    if (fee.protocol && !this.state.isAgreed) return toast('同意购买合同协议后方可购买')
    if (!this.state.promoterCode) return AlertDialog('提示', '您还未填写邀请码，您确定支付？', this.pay)
    const step = d.user?.stepInfo
    if (!isUnfinished(step) || step.stepType !== 'stepOnlineOnce') return this.pay()
    toast('您有未完成的线上支付订单')
    this.openView('PaymentStepInfo')
  }

  protected onPaid(message: string) {
    profile()
    toast(message, LONG)
    this.whenOnTop(() => (this.goBackKey ? this.exitFrom(this.goBackKey) : this.exitView()))
  }

  private renderCode(label: string, field: 'ticketCode' | 'promoterCode', placeholder: string) {
    return (
      <InputRow
        label={label}
        placeholder={placeholder}
        value={this.state[field]}
        onChangeText={text => this.update({ [field]: text })}
        onBlur={this.askAgain}
      />
    )
  }

  renderContentView() {
    const { status, enterprise, fee, functionList, merchantType, bHavePromoter, promoterCode } = this.state
    return (
      <FormPage title={`购买${getMerchantTypeName(merchantType)}`} back={this.getBackView()} status={status}>
        <CardPreview enterprise={enterprise} />
        {fee && (
          <Section title={fee.title}>
            {functionList.length > 0 && <Note>{functionList.map(one => one.title).join('，')}</Note>}
            {this.renderCode('充值券', 'ticketCode', '点击输入充值券码')}
            {bHavePromoter ? (
              <Row label="邀请码" value={promoterCode} />
            ) : (
              this.renderCode('邀请码', 'promoterCode', '点击输入邀请码')
            )}
            <Row label="合计">
              <AppText style={[type.heading, { color: colors.main }]}>{yuan(fee.fee)}</AppText>
            </Row>
            {this.renderPayment(true)}
          </Section>
        )}
        {Boolean(fee?.protocol) && this.renderAgreement(contractLinks(fee))}
        <BigButton label="立即支付" onPress={this.submit} />
      </FormPage>
    )
  }
}
