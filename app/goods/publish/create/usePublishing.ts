import { emit } from '../../../core/events'
import { useListen } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openFor } from '../../../core/routing/openFor'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Flag } from '../../../core/types/basics'
import type { Enterprise } from '../../../core/types/enterprise'
import type { PlayType } from '../../../core/types/goods'
import type { GoodsKind } from '../../../core/types/source'
import { type GoodsEventRequest, publishCalls, storedText } from '../calls'
import { useGoodsForm } from '../form/useGoodsForm'
import { usePublisher } from '../form/usePublisher'
import { goodsRequest } from '../rules/goodsRequest'
import { activeDiscount, activeTemplate, emptyValues, enterpriseValues } from '../rules/goodsValues'
import {
  ableFinitshTime,
  checkDeadline,
  checkDiscountPrice,
  comVerifyEmpty,
  verifySku,
} from '../rules/productFormVerify'
import { asksPartners } from '../rules/productTypeUtils'
import { firstFailure, type SkuFailure } from '../rules/skuChecks'
import type { TypedSku } from '../rules/typedSku'

const calls = service(publishCalls)

/** The call that publishes goods of a play type. */
const PUBLISH_CALLS: Partial<Record<PlayType, typeof calls.newSkuOriginalEvent>> = {
  original: calls.newSkuOriginalEvent,
  universalRebate: calls.newSkuRebateEvent,
  inreward: calls.newSkuInternalRewardEvent,
}

export interface PublishParams {
  activityType?: PlayType
  /** The enterprise that publishes; the user's own is fetched when there is none. */
  merchantData?: Partial<Enterprise> | null
  /** The key of the play-type chooser, which then closes together with the form. */
  go_back_key?: string
}

interface Options {
  kind: GoodsKind
  successText?: string
  /** Replaces the usual calls. It must also close the form. */
  send?: (request: GoodsEventRequest) => Promise<void>
}

export type Publishing = ReturnType<typeof usePublishing>

export const isPhysical = (kind: GoodsKind): boolean => kind === 'service' || kind === 'logistics'

/** A form that publishes new goods: its values, its checks and the way into the SKU editor. */
export const usePublishing = (
  { activityType: play = 'original', merchantData: given, go_back_key }: PublishParams,
  { kind, successText = '新建成功', send }: Options,
) => {
  const screen = useScreen()
  const goods = useGoodsForm(screen, () => ({ values: emptyValues(kind, given) }))
  const { form } = goods
  const [merchantData, loadPublisher] = usePublisher(given, given?.code ?? d.user?.merchantCode, enterprise =>
    form.fill(enterpriseValues(enterprise)),
  )
  useListen('locationSelect', form.moveTo)

  const openSkuEditor = async (failure?: SkuFailure) => {
    const { values } = form.state
    const shared = {
      failure,
      skuArrData: form.builtSkus,
      speType: `onSelf-${play}` as const,
      productTypeCode: values.kind,
      discountPrice: activeDiscount(values),
    }
    form.takeBuiltSkus(
      isPhysical(values.kind)
        ? await openFor('ProductNewSpecification', { ...shared, logisticstempleData: activeTemplate(values) })
        : await openFor('ProductNewSpecificationVirtual', {
            ...shared,
            returnAble: values.switchSalesReturn,
          }),
    )
  }

  const selectSku = () => {
    if (!form.refuses(checkDiscountPrice(form.state.values))) openSkuEditor()
  }

  const passesChecks = (): boolean => {
    const { values } = form.state
    const check = (sku: TypedSku) => verifySku(sku, values, { play, asksPartners: asksPartners() })
    return !(
      form.refuses(comVerifyEmpty(values, merchantData) ?? checkDeadline(values.endTime)) ||
      (values.skuArr.length
        ? form.refusesSku(firstFailure(values.skuArr, check), openSkuEditor)
        : form.refuses(check(values.single))) ||
      (values.kind === 'service' && form.refuses(ableFinitshTime(values.autoFinishTime)))
    )
  }

  const sendUsually = async (request: GoodsEventRequest) => {
    const answer = await PUBLISH_CALLS[play]?.(request)
    if (!answer?.success) return toast(answer?.message)
    emit('ActivityNewSuccess', null)
    toast(storedText(answer, request.draft, successText))
    screen.exitWith(go_back_key)
  }

  const publish = async (draft: Flag) => {
    if (!merchantData) loadPublisher()
    if (form.state.status === 'loading' || !passesChecks()) return
    const storeCode = merchantData?.code ?? ''
    form.set({ status: 'loading' })
    await (send ?? sendUsually)(goodsRequest(form.state.values, { play, storeCode, draft }))
    form.set({ status: 'content' })
  }

  return { ...goods, play, merchantData, selectSku, publish }
}
