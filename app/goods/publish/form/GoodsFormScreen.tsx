import { createRef } from 'react'
import type { AppTextInputHandle } from '../../../component/inputs/AppTextInput'
import type { PageState } from '../../../component/states/multiStateConfig'
import { goodsCalls } from '../../../core/calls/goods'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { FreightTemplate } from '../../../core/types/freight'
import { askBeforeLeaving } from '../../../shell/askBeforeLeaving'
import { BaseScreen } from '../../../shell/BaseScreen'
import { type GoodsValues, withTemplate } from '../rules/goodsValues'
import { checkDeadline, checkDiscountPrice, comVerifyEmpty, type FormFault } from '../rules/productFormVerify'
import type { SkuFailure } from '../rules/skuChecks'

const { logisics_detail_info } = service(goodsCalls)

export interface GoodsFormState {
  status: PageState
  values: GoodsValues
  /** The deadline was refused, and has not been picked anew. */
  isWarnTime: boolean
}

/** What every form of goods does: it holds the values, takes a freight template and tells what is wrong. */
export abstract class GoodsFormScreen<P extends object, More = object> extends BaseScreen<
  P,
  GoodsFormState,
  More
> {
  protected weightInput = createRef<AppTextInputHandle>()
  private isEdited = false
  /** The way out for the title bar's arrow. */
  protected leave = askBeforeLeaving(this, { isEdited: () => this.isEdited })

  protected abstract openSkuEditor(failure?: SkuFailure): void

  /** What a section needs. */
  protected get section() {
    return { values: this.state.values, onChange: this.change }
  }

  /** Takes what the user has entered. */
  protected change = (change: Partial<GoodsValues>): void => {
    this.isEdited = true
    this.setState(({ values, isWarnTime }) => ({
      values: { ...values, ...change },
      isWarnTime: isWarnTime && !change.endTime,
    }))
  }

  /** Takes what was loaded for the form, which may be left without a question. */
  protected fill(loaded: Partial<GoodsValues>): void {
    this.setState(({ values }) => ({ values: { ...values, ...loaded } }))
  }

  /** A place picked on the map also moves the point of the pick-up address. */
  protected listenToLocation(): void {
    this.listen('locationSelect', ({ addr, lng, lat }) => {
      const { addressData } = this.state.values
      this.change({ location: { addr, lng, lat }, addressData: addressData && { ...addressData, lng, lat } })
    })
  }

  /** Shows a fault, if there is one, and answers whether there was. */
  protected refuses(found: FormFault | null): boolean {
    toast(found?.text)
    if (found?.field === 'endTime') this.setState({ isWarnTime: true })
    return Boolean(found)
  }

  /** The same for a SKU, at which the editor then opens. */
  protected refusesSku(failure: SkuFailure | null): boolean {
    if (failure && failure.field !== 'discountPrice') this.openSkuEditor(failure)
    return this.refuses(failure)
  }

  protected verifyEmpty(merchantData: object | null | undefined): FormFault | null {
    const { values } = this.state
    return comVerifyEmpty(values, merchantData) ?? checkDeadline(values.endTime)
  }

  protected selectSku = (): void => {
    if (!this.refuses(checkDiscountPrice(this.state.values))) this.openSkuEditor()
  }

  /** Null removes the template. One that cannot be read is dropped again. */
  protected async selectLogisticstemple(template: FreightTemplate | null): Promise<void> {
    this.isEdited = true
    this.holdTemplate(template)
    if (!template) return
    const answer = await this.latest(logisics_detail_info(template.code), 'template')
    if (answer?.success !== false) return
    toast('获取物流模板信息失败')
    this.holdTemplate(null)
  }

  protected chooseTemplate = (template: FreightTemplate | null) => this.selectLogisticstemple(template)

  /** What a template, or none, does to the weights. */
  protected withTemplate(values: GoodsValues, template: FreightTemplate | null): GoodsValues {
    return withTemplate(values, template)
  }

  private holdTemplate(template: FreightTemplate | null) {
    this.setState(
      ({ values }) => ({ values: this.withTemplate(values, template) }),
      () => template && this.whenOnTop(() => this.after(0, () => this.weightInput.current?.setFocus())),
    )
  }
}
