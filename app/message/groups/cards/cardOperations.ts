/** Opens the staff and the group of a business card's enterprise. */

import { enterpriseGroupOf, foundGroup } from '../../../core/groups/founding'
import { ImGroupType } from '../../../core/groups/groupRights'
import { isCheckedIn } from '../../../core/merchantTypes'
import { pushGroupPage } from '../../../core/messenger/groupEntry'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { groupPayApi } from '../api'
import { dataOrToast } from '../picker/candidates'

export const UNDER_AUDIT = 2

const isUsable = ({ status }: ClerkCard) => {
  if (status === UNDER_AUDIT) toast('您还未通过审核，无法进入')
  return status !== UNDER_AUDIT
}

export const openStaffList = (card: ClerkCard): void => {
  const showHead = isCheckedIn() && card.merchantCode === d.user?.merchantCode
  if (isUsable(card)) openView('IMMerchantClerksManager', { data: card, showHead })
}

/** Opens the group of the card's enterprise. If there is none, it is created for the enterprise's owner. */
export const enterEnterpriseGroup = async (card: ClerkCard): Promise<void> => {
  if (!d.user || !isUsable(card)) return
  const joined = dataOrToast(await groupPayApi.huanXinImGroupJoinedgroups(d.user.id))
  if (!joined) return
  const group = enterpriseGroupOf(joined, card.merchantUserId)
  if (group) return pushGroupPage(group, card)
  if (card.merchantUserId !== d.user?.id)
    return toast(card.groupId ? '你还不是该企业群成员' : '该企业暂无企业群')
  const { merchantName: name = '', headimg = '' } = card
  const groupId = await foundGroup({ name, headimg, type: ImGroupType.enterprise }, { failure: '创建失败' })
  if (groupId) await pushGroupPage({ groupId, name }, card)
}
