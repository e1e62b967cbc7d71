import type { FavouriteKey } from '../../core/calls/favourites'
import { newsCalls } from '../../core/calls/news'
import { ask } from '../../core/dialog'
import { emit } from '../../core/events'
import { collectApi } from '../../core/favourites'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { NewsRecord, PermissionData } from '../../core/types/news'
import { AlertDialogNotice } from '../../core/utils/alerts'
import { canEditNews } from './postFacts'

const api = service(newsCalls)

type Permission = PermissionData | null | undefined

export const noticeOf = (message: string): void => AlertDialogNotice('提示', message, null, false)

/** Tells the user when a post cannot be shared. */
export const mayShare = (post: NewsRecord): boolean => {
  if (post.status === -1) toast('此条动态审核不通过，无法分享')
  return post.status !== -1
}

export const editPost = (post: NewsRecord, permissionData: Permission): void => {
  const { result, message } = canEditNews(post)
  if (!result) return noticeOf(message)
  const permissionCode = permissionData?.status === 1 ? permissionData.code : undefined
  openView('MerchantNewsEdit', { data: post, tagCode: post.merchant?.tagCode ?? null, permissionCode })
}

/** Asks, then deletes. `onDeleted` runs before the lists are told. */
export const deletePost = (
  { id, syncId }: NewsRecord,
  permissionData: Permission,
  onDeleted?: () => void,
): void => {
  if (syncId) return noticeOf('分店无法删除总店同步发布的动态')
  const confirmed = async () => {
    const { success } = await api.bizUserMerchantNewDelParams({ id, merchantCode: permissionData?.code })
    toast(success ? '删除成功' : '删除失败')
    if (success) {
      onDeleted?.()
      emit('merchantNewDel', id)
    }
    // Also after a failure: only the answer may have been lost.
    emit('merchantNewReLoad')
  }
  ask({
    title: '提示',
    description: '确定删除此条动态?',
    buttons: [{ label: '取消' }, { label: '确定', onPress: confirmed }],
  })
}

export const toggleOnCards = async (post: NewsRecord, permissionData: Permission): Promise<void> => {
  if (post.syncId) return toast('分店无法操作总店同步发布的动态')
  if (!post.clerk && post.status === -1) return toast('此条动态审核不通过，无法展示')
  const change = post.clerk ? api.bizUserMerchantNewClerkCancel : api.bizUserMerchantNewClerk
  const { success, message } = await change({ id: post.id, merchantCode: permissionData?.code })
  if (success) emit('merchantNewReLoad')
  toast(message)
}

/** Adds something to the favourites, or removes it. Answers whether it is a favourite afterwards. */
export const toggleCollected = async (key: FavouriteKey, isCollected: boolean): Promise<boolean> => {
  const { success } = await (isCollected ? collectApi.cancelCollect : collectApi.addToMyCollect)(key)
  if (!success) return isCollected
  toast(isCollected ? '取消成功' : '收藏成功')
  return !isCollected
}
