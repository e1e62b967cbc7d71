import { goodsCalls } from '../../../core/calls/goods'
import { emit } from '../../../core/events'
import { useListen } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openFor } from '../../../core/routing/openFor'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { EditeType } from '../../specification/fixed/publishedSkus'
import { editCalls } from '../calls'
import { useGoodsForm } from '../form/useGoodsForm'
import { activeDiscount } from '../rules/goodsValues'
import {
  ableFinitshTime,
  checkDeadline,
  checkDiscountPrice,
  comVerifyEmpty,
  verifySku,
} from '../rules/productFormVerify'
import { has365 } from '../rules/productTypeUtils'
import { firstFailure, type SkuFailure } from '../rules/skuChecks'
import { isByWeight } from '../rules/typedSku'
import { editedSentSkus, editRequest, hasWriteOff, valuesOfEvent, withSharerBonus } from './editValues'
import type { LoadedGoods } from './loadGoodsEdit'

const api = service({ ...goodsCalls, ...editCalls })

export interface GoodsEditProps extends LoadedGoods {
  editeType?: EditeType
}

/** The form of published goods: what can be changed, its checks, and its save. */
export const useGoodsEdit = ({ record, productSpecList, template, editeType }: GoodsEditProps) => {
  const { product, merchant, typeCode } = record
  const screen = useScreen()
  const goods = useGoodsForm(screen, () => ({
    values: { ...valuesOfEvent(record), logisticstempleData: template },
  }))
  const { form, values } = goods
  const bIsSelf_Sell = product.storeCode === merchant.code
  const isAgent = editeType === '代理商品' || !bIsSelf_Sell
  // Template and weights are changed here only where no agent depends on the source.
  const ownsFreight = bIsSelf_Sell && product.sourceType === 'self_sell' && product.typeCode === 'logistics'
  const isShowWeight = ownsFreight && isByWeight(values.logisticstempleData)

  useListen('locationSelect', form.moveTo)

  const openSkuEditor = async (failure?: SkuFailure) => {
    const skuArr = await openFor('ActivityEditSpecification', {
      failure,
      skuArr: values.skuArr,
      merchantData: merchant,
      productData: { ...product, returnAble: values.switchSalesReturn },
      productSpecList,
      activityType: typeCode,
      editeType: isAgent ? '代理商品' : '自卖商品',
      bIsSelf_Sell,
      isLockSku: product.isLockSku,
      isLockInrewardBonus: product.isLockInrewardBonus,
      isShowWeight,
      discountPrice: activeDiscount(values),
    })
    if (skuArr) form.change({ skuArr })
  }

  const selectSku = () => {
    if (!form.refuses(checkDiscountPrice(values))) openSkuEditor()
  }

  const passesChecks = (): boolean => {
    const terms = { play: typeCode, asksPartners: !has365(), isAgent, asksWeight: isShowWeight }
    const failure = () => firstFailure(values.skuArr, sku => verifySku(withSharerBonus(sku), values, terms))
    return !(
      form.refuses(comVerifyEmpty(values, merchant) ?? checkDeadline(values.endTime)) ||
      form.refusesSku(failure(), openSkuEditor) ||
      (hasWriteOff(record) && form.refuses(ableFinitshTime(values.autoFinishTime)))
    )
  }

  /** Answers the last call that was made: the first that failed, or the save itself. */
  const send = async () => {
    const fresh = await api.getEventProductInfo(record.code)
    if (!fresh.success) return fresh
    const freshTemplate = fresh.data.product.orderLogisticsTemple ?? null
    const present = form.over({ ...valuesOfEvent(fresh.data), logisticstempleData: freshTemplate })
    const logistictempCode = present.logisticstempleData?.code ?? ''
    const hasNewTemplate =
      form.hasEntered('logisticstempleData') && logistictempCode !== (freshTemplate?.code ?? '')
    const sendsWeights = hasNewTemplate || (ownsFreight && isByWeight(present.logisticstempleData))
    const skus = editedSentSkus(present, typeCode, sendsWeights)
    if (hasNewTemplate) {
      const sourceSkus = skus.map(({ stock, properties, weight, url, name }) => ({
        stock,
        properties,
        weight,
        url,
        name,
      }))
      const answer = await api.updateLogisticTemp({
        productCode: product.code,
        logistictempCode,
        skus: JSON.stringify(sourceSkus),
      })
      if (!answer.success) return answer
    }
    return api.updateProductInfo(editRequest(present, fresh.data, skus))
  }

  const save = async () => {
    if (form.state.status === 'loading' || !passesChecks()) return
    form.set({ status: 'loading' })
    const { success, message } = await send()
    form.set({ status: 'content' })
    toast(success ? `保存成功${record.draft ? '，点“更多”可上架' : ''}` : message)
    if (!success) return
    emit('ActivityEditSuccess', null)
    screen.exitView()
  }

  return { ...goods, bIsSelf_Sell, isAgent, ownsFreight, isShowWeight, selectSku, save }
}
