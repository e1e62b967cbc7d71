import { createRef } from 'react'
import { View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Centred, Link, Note, Section, TickRow } from '../../component/form/rows'
import { colors } from '../../component/theme'
import { getCheckinType } from '../../core/checkinConstants'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import type { FeeKind, MerchantServiceItem } from '../../core/types/fees'
import { AlertDialogNotice } from '../../core/utils/alerts'
import {
  EnterpriseCancellation,
  type EnterpriseCancellationHandle,
} from '../../switch/business/EnterpriseCancellation'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../switch/quick/quickFunctionNav'
import { agreementNotice, contractLinks, TOOLKIT_AGREEMENT } from '../parts/agreements'
import { FeeScreen, initialFeeState } from './FeeScreen'
import { presetTicks, ticked, yuan } from './feeRules'
import { MembershipPeriodCard } from './MembershipPeriodCard'
import { TypePage } from './TypePage'

export interface AddServicesParams {
  /** Whose fee is shown: `checkin`, `renew`, or else the packages' alone. */
  type?: string
  merchantType?: string
  defSelectServicesCode?: string[]
  /** With it the screen only chooses, and hands the ticked packages back. */
  addServiceListFunc?: (packages: MerchantServiceItem[]) => void
}

/** Chooses value-added services for another fee, or buys them alone. */
export default class MerchantAddServices extends FeeScreen<AddServicesParams> {
  protected kind: FeeKind =
    this.params.type === 'checkin' || this.params.type === 'renew' ? this.params.type : 'service'
  state = initialFeeState({ merchantType: this.params.merchantType })
  private quick = createRef<QuickFunctionPopupHandle>()
  private cancellation = createRef<EnterpriseCancellationHandle>()

  private get agreements() {
    return [TOOLKIT_AGREEMENT, ...contractLinks(this.state.fee)]
  }

  protected async start() {
    if (this.kind !== 'checkin') await Promise.all([this.loadReferrer(), this.loadBought()])
    this.change({ services: presetTicks(await this.loadPackages(), this.params.defSelectServicesCode) })
  }

  private handBack = () => {
    this.params.addServiceListFunc!(ticked(this.state.services))
    this.exitView()
  }

  private buy = () => {
    if (!ticked(this.state.services).length) toast('请选择要购买的增值服务')
    else if (!this.state.isAgreed) toast(agreementNotice(this.agreements, '购买'))
    else this.pay()
  }

  protected onPaid(message: string) {
    toast(message)
    // The user's record and the live screens read the bought services again on this event.
    emit('pastDuePay')
    this.whenOnTop(this.exitView)
  }

  private renderPackage = (one: MerchantServiceItem, index: number) => {
    const price = this.state.promoterCode ? one.feep : one.fee
    const label = `${one.name} ${price === undefined ? '' : yuan(price)}${one.timeText ?? ''}`
    return (
      <TickRow
        key={one.code}
        label={label}
        checked={Boolean(one.isSelect)}
        onPress={() => this.toggleService(index)}
      >
        {this.state.bought.some(({ serviceCode }) => serviceCode === one.code) && (
          <Note color={colors.success}>已购买</Note>
        )}
        <Link label="详情>" onPress={() => AlertDialogNotice(one.name, one.description ?? '')} />
      </TickRow>
    )
  }

  renderContentView() {
    const { status, services, bought, enterprise, merchantType } = this.state
    const isBuying = !this.params.addServiceListFunc
    return (
      <TypePage
        merchantType={merchantType || getCheckinType(enterprise)}
        title="增值服务"
        status={status}
        onBack={this.exitView}
        onQuick={() => this.quick.current?.showQuick()}
      >
        <Section title="增值服务">
          {services.map(this.renderPackage)}
          <Note>*可同时选择多个增值服务包</Note>
        </Section>
        {this.kind !== 'checkin' && (
          <MembershipPeriodCard merchantData={enterprise} havePayServicesList={bought} />
        )}
        {isBuying && (
          <Section title="缴费信息">
            {this.renderCodes('使用充值券')}
            {this.renderPayment()}
          </Section>
        )}
        {this.renderLines('缴费金额')}
        {isBuying ? (
          <View>
            {this.renderAgreement(this.agreements)}
            <BigButton label={bought.length ? '立即续费增值服务' : '立即开通增值服务'} onPress={this.buy} />
            <Centred>
              <Link
                label="注销企业"
                color={colors.muted}
                onPress={() => this.cancellation.current?.start()}
              />
            </Centred>
          </View>
        ) : (
          <BigButton label="确定" onPress={this.handBack} />
        )}
        <EnterpriseCancellation ref={this.cancellation} />
        <QuickFunctionPopup ref={this.quick} routerType={quickFunctionKeys.ADD_SERVICES} />
      </TypePage>
    )
  }
}
