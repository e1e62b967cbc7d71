import type { ReactNode } from 'react'
import { Card, FormPage } from '../../../component/form/FormPage'
import { d } from '../../../core/state'
import type { Flag } from '../../../core/types/basics'
import type { Enterprise } from '../../../core/types/enterprise'
import type { FreightTemplate } from '../../../core/types/freight'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../../publish/form/aboutSections'
import { CVideoAndImg } from '../../publish/form/CVideoAndImg'
import { CSwitch } from '../../publish/form/controls'
import { GoodsFormScreen, type GoodsFormState } from '../../publish/form/GoodsFormScreen'
import {
  AutoVerifyDaysInput,
  DEPOSIT_NOTE,
  DeadlineRow,
  FreightTemplateSection,
  RefundRow,
} from '../../publish/form/termsSections'
import type { GoodsValues } from '../../publish/rules/goodsValues'
import { firstFailure } from '../../publish/rules/skuChecks'
import type { TypedSku } from '../../publish/rules/typedSku'
import { LockRetailPricePopup, SwitchLockSubCommission } from './locks'
import { sourceFault, sourceSkuFault } from './sourceChecks'
import type { SourceValues } from './sourceValues'

export interface SourceFormState extends GoodsFormState {
  values: SourceValues & { isShowLockTip?: boolean }
}

/** What the forms of new and of stored sources share: their sections, switches, locks and checks. */
export abstract class SourceForm<P extends object> extends GoodsFormScreen<P> {
  abstract state: SourceFormState

  /** The enterprise whose source it is. */
  protected abstract get owner(): Partial<Enterprise>
  /** What the messages call the source. */
  protected abstract get noun(): string
  protected abstract get title(): string
  protected abstract renderPrices(): ReactNode
  protected abstract renderKind(): ReactNode
  protected abstract renderFoot(): ReactNode

  protected changeSource(change: Partial<SourceFormState['values']>): void {
    this.change(change)
  }

  /** The first template leaves the weights as they are. */
  protected withTemplate(values: GoodsValues, template: FreightTemplate | null): GoodsValues {
    return template && !values.logisticstempleData
      ? { ...values, logisticstempleData: template }
      : super.withTemplate(values, template)
  }

  protected passesChecks(skus: TypedSku[]): boolean {
    const { values } = this.state
    if (this.state.status === 'loading' || this.refuses(sourceFault(values, this.noun))) return false
    const failure = firstFailure(skus, sku => sourceSkuFault(sku, values))
    return !(values.skuArr.length ? this.refusesSku(failure) : this.refuses(failure))
  }

  private get isMainStore() {
    return (this.owner.merchantType ?? d.user?.merchantType) === 'mainStore'
  }

  private switchLock = (isOn: Flag) =>
    this.changeSource(
      isOn ? { isLockInrewardBonus: 1, isShowLockTip: true } : { isLockInrewardBonus: 0, isLockSku: 0 },
    )

  private renderLocks() {
    const { single, skuArr, isLockInrewardBonus } = this.state.values
    return (
      <Card>
        <SwitchLockSubCommission
          value={isLockInrewardBonus}
          onCheckChangeListener={this.switchLock}
          isShowBottom={isLockInrewardBonus === 1 && !skuArr.length}
          inreward_bonus={single.bonus}
          manager_bonus={single.managerBonus}
          getInrewardBouns={bonus => this.change({ single: { ...single, bonus } })}
          getManagerBouns={managerBonus => this.change({ single: { ...single, managerBonus } })}
        />
      </Card>
    )
  }

  private renderTerms() {
    const { section } = this
    const { values, isWarnTime } = this.state
    return (
      <Card>
        {this.renderKind()}
        {values.kind === 'service' && <AutoVerifyDaysInput {...section} />}
        {values.kind === 'logistics' && (
          <FreightTemplateSection
            template={values.logisticstempleData}
            merchantData={this.owner}
            onChoose={this.chooseTemplate}
          />
        )}
        {values.kind === 'deposit' && <DeadlineRow {...section} isWarn={isWarnTime} note={DEPOSIT_NOTE} />}
        <RefundRow {...section} />
      </Card>
    )
  }

  renderContentView() {
    const { section } = this
    const { values, status } = this.state
    return (
      <>
        <FormPage
          title={this.title}
          back={this.getBackView(this.leave)}
          status={status}
          foot={this.renderFoot()}
        >
          <Card>
            <IndustryRow {...section} />
            <CategoryRow {...section} storeCode={this.owner.code} isSource />
          </Card>
          <Card>
            <TitleInput {...section} />
            <DescriptionInput {...section} />
          </Card>
          <CVideoAndImg {...section} />
          {this.renderPrices()}
          {this.isMainStore && this.renderLocks()}
          {this.renderTerms()}
          {values.sourceType === 'agent' && (
            <Card>
              <CSwitch
                name="是否允许企业一键代理"
                value={values.switchAutoAgent}
                onChange={switchAutoAgent => this.changeSource({ switchAutoAgent })}
              />
              <CSwitch
                name="私密货源"
                value={values.switchSecretlySource}
                onChange={switchSecretlySource => this.changeSource({ switchSecretlySource })}
              />
            </Card>
          )}
        </FormPage>
        <LockRetailPricePopup
          isShow={Boolean(values.isShowLockTip)}
          confirm={() => this.changeSource({ isLockSku: 1, isShowLockTip: false })}
          close={() => this.changeSource({ isLockInrewardBonus: 0, isShowLockTip: false })}
        />
      </>
    )
  }
}
