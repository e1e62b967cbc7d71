import type { NewsRecord, PermissionData } from '../../core/types/news'
import { checkIsShowEnter } from '../../core/utils/enterpriseLabels'

export interface MenuOption {
  key: 'cards' | 'edit' | 'delete' | 'collect' | 'complain'
  label: string
}

interface Viewer {
  userId?: string
  permissionData?: PermissionData | null
  /** Name of the screen on top. */
  screen?: string
  isCollected: boolean
}

const MANAGEMENT_SCREENS = ['MerchantNewsManager', 'GuideRealEstate']

export const menuOptions = (
  post: NewsRecord,
  { userId, permissionData, screen = '', isCollected }: Viewer,
): MenuOption[] => {
  const ownerId = post.merchant?.userId
  const actsForOwner = userId && ownerId && (ownerId === userId || ownerId === permissionData?.userId)
  const options: MenuOption[] = []
  if (actsForOwner) {
    if (post.clerk || post.status !== -1)
      options.push({ key: 'cards', label: post.clerk ? '取消展示' : '名片展示' })
    if (MANAGEMENT_SCREENS.includes(screen))
      options.push({ key: 'edit', label: '编辑' }, { key: 'delete', label: '删除' })
    return options
  }
  if (checkIsShowEnter(post.merchant))
    options.push({ key: 'collect', label: isCollected ? ' 取消收藏' : '收藏企业' })
  return [...options, { key: 'complain', label: '投诉' }]
}
