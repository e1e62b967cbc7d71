import { isVideo } from '../../../core/utils/mediaAddress'
import { number } from '../../../core/utils/numbers'
import { isEmojiCharacter } from '../../../core/utils/texts'
import type { GoodsFormModel } from '../../publish/form/GoodsFormModel'
import { activeTemplate, asksPenalty } from '../../publish/rules/goodsValues'
import { ableFinitshTime, checkDeadline, type FormFault } from '../../publish/rules/productFormVerify'
import {
  capFault,
  checkStock,
  checkWeight,
  type Fault,
  fault,
  firstFailure,
  lockedCommissionsFault,
  MAX_KILOGRAMS,
  optionalFault,
  penaltyFault,
  priceFault,
  type SkuFailure,
  suggestedFault,
  when,
} from '../../publish/rules/skuChecks'
import { isByWeight, type TypedSku } from '../../publish/rules/typedSku'
import type { SourceValues } from './sourceValues'

/** The first fault of a source form, apart from its SKUs. */
export const sourceFault = (values: SourceValues, noun: string): FormFault | null => {
  const { tagCode, title, description, kind, pictureList, videoList, detailPictureList } = values
  return (
    fault('tagCode', !tagCode && `未获取到${noun}分类，请选择`) ??
    fault('title', !title.trim() && `请填写${noun}标题`) ??
    fault('title', isEmojiCharacter(title) && `${noun}标题不能包含表情符`) ??
    fault('description', isEmojiCharacter(description) && '内容详情不能包含表情符') ??
    when(kind === 'service', () => ableFinitshTime(values.autoFinishTime)) ??
    fault('pictureList', !pictureList.some(Boolean) && `请上传${noun}轮播图`) ??
    fault('videoList', videoList.length > 0 && !isVideo(videoList[0]) && '视频不能为图片') ??
    fault('detailPictureList', !detailPictureList.length && `请上传${noun}详情图`) ??
    when(kind === 'deposit', () => checkDeadline(values.endTime))
  )
}

const weightRefusal = (weight: string | undefined, missing: string) => {
  if (!weight) return missing
  return number(weight) > MAX_KILOGRAMS ? '重量不能大于10万kg' : checkWeight(weight)
}

export const sourceSkuFault = (sku: TypedSku, values: SourceValues): Fault | null => {
  const missingWeight = values.skuArr.length ? '规格未填写重量，请重新编辑规格' : '请填写正确的重量！'
  return (
    priceFault(sku, '出厂价') ??
    when(
      values.sourceType === 'agent',
      () =>
        suggestedFault(sku, '建议零售价', '出厂价') ?? capFault(sku, 'suggestedPrice', '建议零售价不能超过'),
    ) ??
    fault('stock', checkStock(sku.stock)) ??
    when(isByWeight(activeTemplate(values)), () =>
      fault('weight', weightRefusal(sku.weight, missingWeight)),
    ) ??
    when(asksPenalty(values), () => penaltyFault(sku, '出厂价')) ??
    when(values.isLockInrewardBonus, () => optionalFault(sku, 'sharePartnerBonus', 'causePartnerBonus')) ??
    when(values.isLockInrewardBonus && values.sourceType === 'agent', () => lockedCommissionsFault(sku))
  )
}

interface Checked {
  skus: TypedSku[]
  noun: string
  openSkuEditor: (failure: SkuFailure) => void
}

/** Whether the form can be sent. Its first fault is shown. */
export const passesSourceChecks = (
  form: GoodsFormModel<SourceValues>,
  { skus, noun, openSkuEditor }: Checked,
): boolean => {
  const { status, values } = form.state
  if (status === 'loading' || form.refuses(sourceFault(values, noun))) return false
  const failure = firstFailure(skus, sku => sourceSkuFault(sku, values))
  return !(values.skuArr.length ? form.refusesSku(failure, openSkuEditor) : form.refuses(failure))
}
