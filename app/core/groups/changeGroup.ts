import { groupCalls } from '../calls/groups'
import { service } from '../service'
import type { ImGroup } from '../types/groups'

const { HuanXinImGroupInfo, HuanXinImGroupUpdate } = service({
  HuanXinImGroupInfo: groupCalls.HuanXinImGroupInfo,
  HuanXinImGroupUpdate: groupCalls.HuanXinImGroupUpdate,
})

/** Changes a group. The platform replaces the whole record, so the rest is sent as it is now. */
export const changeGroup = async (groupId: string, change: Partial<Pick<ImGroup, 'name' | 'verify'>>) => {
  const fresh = await HuanXinImGroupInfo(groupId)
  if (!fresh.success) return fresh
  const { headimg, maxusers, name, description, verify } = fresh.data
  return HuanXinImGroupUpdate({
    groupId,
    tags: '未设置',
    pbl: true,
    headimg,
    maxusers,
    description,
    name: change.name ?? name,
    verify: change.verify ?? verify,
  })
}
