import { createRef } from 'react'
import type { AppTextInputHandle } from '../../../component/inputs/AppTextInput'
import type { PageState } from '../../../component/states/multiStateConfig'
import { isLost } from '../../../core/answer'
import { goodsCalls } from '../../../core/calls/goods'
import type { AppEvents } from '../../../core/events'
import { Model } from '../../../core/hooks/Model'
import type { Screen } from '../../../core/hooks/useScreen'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { FreightTemplate } from '../../../core/types/freight'
import { Edits } from '../../../core/utils/edits'
import type { SpecificationData } from '../../specification/matrix'
import { type GoodsValues, MOST_PICTURES, presentCategories, withTemplate } from '../rules/goodsValues'
import type { FormFault } from '../rules/productFormVerify'
import type { SkuFailure } from '../rules/skuChecks'
import type { TypedSku } from '../rules/typedSku'

const { logisics_detail_info } = service(goodsCalls)

export interface GoodsFormState<V extends GoodsValues> {
  status: PageState
  values: V
  /** The deadline was refused and has not been changed since. */
  isWarnTime: boolean
  /** What the form was refused for, until the user changes something. */
  fault: FormFault | null
  isEdited: boolean
}

export interface GoodsFormStart<V extends GoodsValues> {
  values: V
  status?: PageState
  /** Puts a template, or none, into the values and adapts their weights. */
  putTemplate?: (values: V, template: FreightTemplate | null) => V
}

/** What every form of goods does: it holds the values, takes a freight template and tells what is wrong. */
export class GoodsFormModel<V extends GoodsValues> extends Model<GoodsFormState<V>> {
  /** An input of a weight. It gets the focus when a template has been chosen, and when the weight is refused. */
  weightInput = createRef<AppTextInputHandle>()
  private putTemplate: (values: V, template: FreightTemplate | null) => V
  private edits: Edits<V>
  private skuEdits: Map<string | undefined, Edits<TypedSku>>
  /** The fields that the user has filled in or emptied. */
  private entered = new Set<string>()
  /** The last answer of the SKU editor. */
  private specification: SpecificationData | null = null

  constructor(
    private screen: Screen,
    { values, status = 'content', putTemplate = withTemplate }: GoodsFormStart<V>,
  ) {
    super({ status, values, isWarnTime: false, fault: null, isEdited: false })
    this.putTemplate = putTemplate
    this.edits = new Edits(values, [['switchDiscounts', 'discountPrice']], {
      ...MOST_PICTURES,
      categoryList: Number.POSITIVE_INFINITY,
    })
    this.skuEdits = new Map(values.skuArr.map(sku => [sku.properties, new Edits(sku)]))
  }

  /** Takes what the user has entered. */
  change = (change: Partial<V>): void => {
    const { values, isWarnTime } = this.state
    for (const field of Object.keys(change)) this.entered.add(field)
    this.set({
      values: { ...values, ...change },
      isWarnTime: isWarnTime && !change.endTime,
      fault: null,
      isEdited: true,
    })
  }

  /**
   * Takes what was loaded for the form, but for fields that the user was quicker to enter. It counts as no
   * edit.
   */
  fill(loaded: Partial<V>): void {
    const fields = Object.entries(loaded).filter(([field]) => !this.entered.has(field))
    this.set({ values: { ...this.state.values, ...Object.fromEntries(fields) } })
  }

  /** What the SKU editor opens with again. The SKUs may have lost their weights since its last answer. */
  get builtSkus(): SpecificationData | null {
    return this.specification && { ...this.specification, skuArr: this.state.values.skuArr }
  }

  /** Takes the answer of the SKU editor, which is null when the merchant closed it without saving. */
  takeBuiltSkus(answer: SpecificationData | null): void {
    if (!answer) return
    this.specification = answer
    const built: Partial<GoodsValues> = { skuArr: answer.skuArr }
    this.change(built as Partial<V>)
  }

  /** Takes a place picked on the map, which also moves the point of the pick-up address. */
  moveTo = ({ addr, lng, lat }: AppEvents['locationSelect']): void => {
    const { addressData } = this.state.values
    const moved: Partial<GoodsValues> = {
      location: { addr, lng, lat },
      ...(addressData && { addressData: { ...addressData, lng, lat } }),
    }
    this.change(moved as Partial<V>)
  }

  /** Shows a fault, if there is one, and answers whether there was. */
  refuses(found: FormFault | null): boolean {
    toast(found?.text)
    this.set({ fault: found })
    if (found?.field === 'endTime') this.set({ isWarnTime: true })
    if (found?.field === 'weight') this.weightInput.current?.setFocus()
    return Boolean(found)
  }

  /**
   * Shows the fault of a SKU, if there is one, and opens the editor at that SKU. Answers whether there was
   * one.
   */
  refusesSku(failure: SkuFailure | null, openSkuEditor: (failure: SkuFailure) => void): boolean {
    if (failure && failure.field !== 'discountPrice') openSkuEditor(failure)
    return this.refuses(failure)
  }

  /**
   * Takes a template; null removes it. One that cannot be looked up stays, because without a template the seller pays
   * the freight. The platform refuses goods with one that does not exist.
   */
  chooseTemplate = async (template: FreightTemplate | null): Promise<void> => {
    this.holdTemplate(template)
    if (!template) return
    const answer = await this.screen.latest(logisics_detail_info(template.code), 'template')
    if (answer?.success === false) toast('获取运费模板信息失败')
  }

  /** Takes over that the merchant has changed or deleted the held template on another screen. */
  renewTemplate = async (): Promise<void> => {
    const held = this.state.values.logisticstempleData
    if (!held) return
    const answer = await this.screen.latest(logisics_detail_info(held.code), 'template')
    // Without a connection, or while the platform is in trouble, nobody knows whether it still exists.
    if (!answer || isLost(answer) || answer.status >= 500) return
    if (this.state.values.logisticstempleData !== held) return
    if (!answer.success) toast(answer.message)
    this.set({ values: this.putTemplate(this.state.values, answer.data) })
  }

  /** The user has filled in or emptied the field himself: a template that only failed to load is not removed. */
  hasEntered(field: keyof GoodsValues): boolean {
    return this.entered.has(field)
  }

  /** What the user has changed, over the values as they are now: others may have saved or bought meanwhile. */
  over(fresh: V): V {
    const { values } = this.state
    const held = values.logisticstempleData
    // The record of the goods may hold no more of its template than the code.
    const keepsHeld = this.hasEntered('logisticstempleData') || held?.code === fresh.logisticstempleData?.code
    const skuArr = values.skuArr.map(sku => {
      const present = fresh.skuArr.find(one => one.properties === sku.properties)
      return (present && this.skuEdits.get(sku.properties)?.over(sku, present)) ?? sku
    })
    const present = this.edits.over(values, fresh)
    return {
      ...present,
      categoryList: presentCategories(present.categoryList, fresh.categoryList),
      skuArr,
      logisticstempleData: keepsHeld ? held : fresh.logisticstempleData,
    }
  }

  private holdTemplate(template: FreightTemplate | null) {
    this.entered.add('logisticstempleData')
    this.set({ values: this.putTemplate(this.state.values, template), isEdited: true })
    const { after, whenOnTop } = this.screen
    if (template) whenOnTop(() => after(0, () => this.weightInput.current?.setFocus()))
  }
}
