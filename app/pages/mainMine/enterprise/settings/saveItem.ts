import { whyFailed } from '../../../../core/answer'
import { type EditItem, type InstantItem, merchantEditCalls } from '../../../../core/calls/merchantEdit'
import { emit } from '../../../../core/events'
import { service } from '../../../../core/service'
import { toast } from '../../../../core/toast'

const { bizMerchantEditItem } = service(merchantEditCalls)

/** Saves one item of the user's enterprise, and tells him and the other screens how it went. */
export const saveItem = async (item: EditItem | InstantItem, value: string): Promise<boolean> => {
  const { success, message } = await bizMerchantEditItem({ item, value })
  toast(success ? '编辑成功！' : `编辑失败！${whyFailed(message)}`)
  if (success) emit('MerchantManageEdit')
  return success
}
