import { BigButton } from '../../../component/buttons/BigButton'
import { TextButton } from '../../../component/buttons/TextButton'
import { Card, FormPage } from '../../../component/form/FormPage'
import { PageFoot } from '../../../component/layout/Page'
import { colors, type } from '../../../component/theme'
import { goodsCalls } from '../../../core/calls/goods'
import { emit } from '../../../core/events'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { FreightTemplate } from '../../../core/types/freight'
import type { GoodsEvent } from '../../../core/types/goods'
import type { ProductSpecGroup } from '../../../core/types/sku'
import type { EditeType } from '../../specification/fixed/publishedSkus'
import { editCalls } from '../calls'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../form/aboutSections'
import { CVideoAndImg } from '../form/CVideoAndImg'
import { CarroSelect } from '../form/controls'
import { GoodsFormScreen, type GoodsFormState } from '../form/GoodsFormScreen'
import { SkuSection } from '../form/SkuSection'
import {
  AutoVerifyDaysInput,
  DEPOSIT_NOTE,
  DeadlineRow,
  FreightTemplateSection,
  PathwayRow,
  RefundRow,
  ShareDiscountSection,
} from '../form/termsSections'
import { activeDiscount, emptyValues, mediaValues } from '../rules/goodsValues'
import { ableFinitshTime, verifySku } from '../rules/productFormVerify'
import { has365 } from '../rules/productTypeUtils'
import { firstFailure, type SkuFailure } from '../rules/skuChecks'
import { isByWeight } from '../rules/typedSku'
import { editSummary } from './editSummary'
import { editedSentSkus, editRequest, filleterInfo, hasWriteOff, withSharerBonus } from './editValues'

const api = service({ ...goodsCalls, ...editCalls })

export interface ActivityEditParams {
  data: Pick<GoodsEvent, 'code'>
  editeType?: EditeType
  isSelfSell?: boolean
}

/** Changes published goods: the enterprise's own, or those that it sells as an agent. */
export default class ActivityEdit extends GoodsFormScreen<ActivityEditParams> {
  state: GoodsFormState = { status: 'init', isWarnTime: false, values: emptyValues('logistics') }
  /** Set as soon as the content shows. */
  private record!: GoodsEvent
  private productSpecList: ProductSpecGroup[] = []
  /** A template that only failed to load must not count as removed. */
  private hasTouchedTemplate = false

  componentDidMount() {
    this.listenToLocation()
    this.load()
  }

  private load = async () => {
    this.setState({ status: 'init' })
    const answer = await this.latest(api.getEventProductInfo(this.params.data?.code ?? ''))
    if (!answer) return
    if (!answer.success) return this.setState({ status: 'error' })
    this.record = answer.data
    const { code, orderLogisticsTemple: template } = answer.data.product
    const [groups, details] = await Promise.all([
      api.productSpecList(code),
      template && api.logisics_detail_info(template.code),
    ])
    if (groups.success) this.productSpecList = groups.data
    if (details && !details.success) toast('获取物流模板失败')
    const logisticstempleData = details?.success ? details.data : null
    this.setState({ status: 'content', values: { ...filleterInfo(answer.data), logisticstempleData } })
  }

  private get bIsSelf_Sell() {
    return this.record.product.storeCode === this.record.merchant.code
  }

  private get isAgent() {
    return this.params.editeType === '代理商品' || !this.bIsSelf_Sell
  }

  /** Template and weights are changed here only where no agent depends on the source. */
  private get ownsFreight() {
    const { sourceType, typeCode } = this.record.product
    return this.bIsSelf_Sell && sourceType === 'self_sell' && typeCode === 'logistics'
  }

  private get isShowWeight() {
    return this.ownsFreight && isByWeight(this.state.values.logisticstempleData)
  }

  private selectTemplate = (template: FreightTemplate | null) => {
    this.hasTouchedTemplate = true
    this.selectLogisticstemple(template)
  }

  private resetPicture = () => this.change(mediaValues(this.record.product.fileJson))

  protected openSkuEditor(failure?: SkuFailure) {
    const { values } = this.state
    const { product, typeCode } = this.record
    this.openView('ActivityEditSpecification', {
      failure,
      onPress: ({ skuArr }) => this.change({ skuArr }),
      skuArr: values.skuArr,
      productData: { ...product, returnAble: values.switchSalesReturn },
      productSpecList: this.productSpecList,
      activityType: typeCode,
      editeType: this.isAgent ? '代理商品' : '自卖商品',
      bIsSelf_Sell: this.bIsSelf_Sell,
      isLockSku: product.isLockSku,
      isLockInrewardBonus: product.isLockInrewardBonus,
      isShowWeight: this.isShowWeight,
      discountPrice: activeDiscount(values),
    })
  }

  private passesChecks(): boolean {
    const { record, isAgent, isShowWeight } = this
    const { values } = this.state
    const terms = { play: record.typeCode, asksPartners: !has365(), isAgent, asksWeight: isShowWeight }
    return !(
      this.refuses(this.verifyEmpty(record.merchant)) ||
      this.refusesSku(firstFailure(values.skuArr, sku => verifySku(withSharerBonus(sku), values, terms))) ||
      (hasWriteOff(record) && this.refuses(ableFinitshTime(values.autoFinishTime)))
    )
  }

  /** Answers the last call that was made: the first that failed, or the save itself. */
  private async send() {
    const { record: loaded } = this
    const { values } = this.state
    const fresh = await api.getEventProductInfo(loaded.code)
    if (!fresh.success) return fresh
    const logistictempCode = values.logisticstempleData?.code ?? ''
    const hasNewTemplate =
      this.hasTouchedTemplate && logistictempCode !== (fresh.data.product.logistictempCode ?? '')
    const sendsWeights = this.isShowWeight || hasNewTemplate
    const skus = editedSentSkus(values, { loaded, fresh: fresh.data, sendsWeights })
    if (hasNewTemplate) {
      const sourceSkus = skus.map(({ stock, properties, weight, url, name }) => ({
        stock,
        properties,
        weight,
        url,
        name,
      }))
      const productCode = loaded.product.code
      const answer = await api.updateLogisticTemp({
        productCode,
        logistictempCode,
        skus: JSON.stringify(sourceSkus),
      })
      if (!answer.success) return answer
    }
    return api.updateProductInfo(editRequest(values, loaded, skus))
  }

  private save = async () => {
    if (this.state.status === 'loading' || !this.passesChecks()) return
    this.setState({ status: 'loading' })
    const { success, message } = await this.send()
    this.setState({ status: 'content' })
    toast(success ? '保存成功' : message)
    if (!success) return
    emit('ActivityEditSuccess', null)
    this.exitView()
  }

  private renderSections = () => {
    const { section, record, isAgent, isShowWeight } = this
    const { values, isWarnTime } = this.state
    const restore = (
      <TextButton
        label="恢复货源图片"
        margin={0}
        labelStyle={[type.note, { color: colors.main }]}
        onPress={this.resetPicture}
      />
    )
    return (
      <>
        <Card>
          <IndustryRow {...section} />
          <CategoryRow {...section} storeCode={record.storeCode} />
        </Card>
        <Card>
          <TitleInput {...section} />
          <DescriptionInput {...section} />
        </Card>
        <CVideoAndImg {...section} link={isAgent && restore} />
        <SkuSection
          link="修改价格和规格"
          skuArr={values.skuArr}
          summaryOf={sku => editSummary(sku, record, { isAgent, isShowWeight })}
          onPress={this.selectSku}
        />
        <Card>
          <ShareDiscountSection {...section} />
          <DeadlineRow
            {...section}
            isWarn={isWarnTime}
            note={values.kind === 'deposit' ? DEPOSIT_NOTE : undefined}
          />
          <PathwayRow values={values} />
          {hasWriteOff(record) && <AutoVerifyDaysInput {...section} isAbleInput={this.bIsSelf_Sell} />}
          {record.addressType === 'merchant' && (
            <CarroSelect name="提货地址" value={values.location.addr} valueLines={2} />
          )}
          {this.ownsFreight && (
            <FreightTemplateSection
              template={values.logisticstempleData}
              merchantData={record.merchant}
              onChoose={this.selectTemplate}
            />
          )}
          {!this.ownsFreight && values.kind === 'logistics' && (
            <CarroSelect name="运费模板" value={values.logisticstempleData?.name ?? '默认包邮'} />
          )}
          <RefundRow {...section} isLocked={isAgent && !record.product.returnAble} />
        </Card>
      </>
    )
  }

  renderContentView() {
    return (
      <FormPage
        title="编辑商品"
        back={this.getBackView(this.leave)}
        status={this.state.status}
        onRetry={this.load}
        foot={
          <PageFoot>
            <BigButton label="保存" onPress={this.save} />
          </PageFoot>
        }
      >
        {this.renderSections}
      </FormPage>
    )
  }
}
