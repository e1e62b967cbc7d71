import { clerkStatus } from '../../core/cards/clerkStatus'
import { emit } from '../../core/events'
import { opener, openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import { cardApi } from './cardApi'
import { getParamsCopartner } from './cardDetailHelpers'
import { hasEnterprise, PENDING } from './cardFacts'

const collect = async ({ merchantCode, clerkId }: ClerkCard) => {
  await cardApi.clerk_situation_add_clerk_promis({ userId: d.user?.id, merchantCode, clerkId })
  toast('收藏成功')
  emit('cardCollectionSuccess')
  return true
}

/** What can be done with the card that a screen shows. */
export class WorkCardController {
  readonly clerkData: ClerkCard

  constructor({ data }: { data: ClerkCard }) {
    this.clerkData = data
  }

  notApproved(): boolean {
    const isPending = Number(this.clerkData.status) === PENDING
    if (isPending) toast('您未通过审核')
    return isPending
  }

  navRoutes(
    key: 'qrCode' | 'IMCollection' | 'MineTeam' | 'EditClerk' | 'PointsDetail' | 'DailyPosterList',
    options: object = {},
  ): void {
    if (this.notApproved()) return
    const data = this.clerkData
    if (key === 'qrCode') openView('MerchantClerkQrcode', { data })
    else if (key === 'IMCollection') openView('MerchantClerkFavorite', {})
    else if (key === 'MineTeam') openView('CopartnerDetail', getParamsCopartner(data))
    else if (key === 'EditClerk') opener('replace')('SelectCardTemplate', { data })
    else openView(key, options)
  }

  async hasInvalidOfClerk(card: ClerkCard): Promise<true> {
    const { accept, discript } = clerkStatus(card)
    if (accept) return true
    toast(`错误：${discript || '名片状态失效，暂不能分享'}`)
    throw false
  }

  /**
   * Whether the viewer holds the card; nothing after a failure. One that he does not hold yet is collected, unless
   * `collects` is false.
   */
  async getStatusOfFollow({
    clerkData,
    clerkId,
    collects = true,
  }: {
    clerkData: ClerkCard
    clerkId: string
    collects?: boolean
  }): Promise<boolean | undefined> {
    try {
      if ((await cardApi.getClerkCheckFollowStatus({ clerkId })) || !hasEnterprise(clerkData)) return true
    } catch {
      return
    }
    return collects && collect(clerkData).catch(() => false)
  }

  /** Collects the card or lets it go. Answers the new state, or nothing after a failure. */
  async handleFollowClerk({
    follow,
    clerkData,
  }: {
    follow: boolean
    clerkData: ClerkCard
  }): Promise<boolean | undefined> {
    try {
      if (!follow) return !hasEnterprise(clerkData) || (await collect(clerkData))
      await cardApi.clerk_situation_delete_ids_promise({ clerkIds: JSON.stringify([clerkData.clerkId]) })
      toast('取消收藏成功')
      emit('cardCollectionSuccess')
      return false
    } catch {
      toast(follow ? '取消失败' : '收藏失败')
    }
  }
}
