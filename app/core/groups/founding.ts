import { whyFailed } from '../answer'
import { defaultGroupImage } from '../appConstants'
import { groupCalls } from '../calls/groups'
import { emit } from '../events'
import { forgetGroupLists } from '../im'
import { service } from '../service'
import { d } from '../state'
import { toast } from '../toast'
import type { ImGroup } from '../types/groups'
import { ImGroupType } from './groupRights'

const api = service(groupCalls)

export interface NewGroup {
  name: string
  type: NonNullable<ImGroup['type']>
  headimg?: string
  /** With it the group server founds the group; without it the messaging service does, with less room. */
  merchantCode?: string
}

const request = ({ name: groupname, type, headimg: picture, merchantCode }: NewGroup) => {
  const owner = d.user?.id ?? ''
  const common = { groupname, owner, desc: '未设置', headimg: picture || defaultGroupImage }
  if (merchantCode)
    return api.postMultipleGroupsCreate({ ...common, maxusers: 3000, tags: '未设置', type, merchantCode })
  return api.huanXinImGroupCreate(
    JSON.stringify({
      ...common,
      owner: Number(owner),
      public: true,
      maxusers: 2000,
      members_only: true,
      allowinvites: type !== ImGroupType.enterprise,
      tags: '未设置',
      type,
    }),
  )
}

interface Options {
  /** Shown in place of the platform's message. */
  failure?: string
  /** Puts 创建群失败 before the platform's message. */
  heading?: boolean
}

/** Founds a group of the user. Answers its id, or null after telling why not. */
export const foundGroup = async (
  group: NewGroup,
  { failure, heading }: Options = {},
): Promise<string | null> => {
  const { success, message, data } = await request(group)
  if (!success || !data) {
    const reason = success ? '' : message
    toast(failure ?? (heading ? `创建群失败，${whyFailed(reason)}` : reason || '创建群失败'))
    return null
  }
  await forgetGroupLists()
  emit('GroupCreatedSuccessfully')
  return String(data)
}

export const enterpriseGroupOf = (groups: ImGroup[], owner?: string): ImGroup | undefined =>
  groups.findLast(group => group.type === ImGroupType.enterprise && String(group.owner) === owner)
