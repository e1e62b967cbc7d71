import { reasonOr } from '../../../core/answer'
import { emit } from '../../../core/events'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { PickupAddressRecord } from '../../../core/types/address'
import type { PlayType } from '../../../core/types/goods'
import { type GoodsEventRequest, NO_PUBLIC_TRAFFIC, pickupCalls, publishCalls } from '../calls'

const calls = service({ ...publishCalls, ...pickupCalls })

/** Rejects with the server's reason, if it names one. */
const orReject =
  (call: typeof calls.addOriginalSku, refusedCode?: string) =>
  async (request: GoodsEventRequest): Promise<void> => {
    const { success, resultCode, message } = await call(request)
    if (!success || resultCode === refusedCode) throw reasonOr(message, '')
  }

const productEventApi = {
  addOriginalSku: orReject(calls.addOriginalSku, NO_PUBLIC_TRAFFIC),
  addRebateSku: orReject(calls.addRebateSku),
  addInternalSku: orReject(calls.addInternalSku),
}

const BY_PLAY: Partial<Record<PlayType, typeof productEventApi.addOriginalSku>> = {
  original: productEventApi.addOriginalSku,
  universalRebate: productEventApi.addRebateSku,
  inreward: productEventApi.addInternalSku,
}

interface Publishing {
  request: GoodsEventRequest
  play: PlayType
  /** A pick-up address that was entered. It also becomes the enterprise's, even if publishing fails. */
  addressData: PickupAddressRecord | null
  callBackFn: () => void
}

export const publishProduct = async ({
  request,
  play,
  addressData,
  callBackFn,
}: Publishing): Promise<void> => {
  if (addressData)
    calls.merchant_address_save({
      ...addressData,
      merchantCode: request.storeCode,
      addressStr: request.address,
    })
  try {
    await BY_PLAY[play]!(request)
  } catch (reason) {
    // In one text, because a second toast would cover the first at once.
    return toast(`${reason && typeof reason === 'string' ? `${reason}，` : ''}请联系管理员`)
  }
  callBackFn()
  emit('ActivityNewSuccess', null)
}
