import { useRef, useState } from 'react'
import { foundGroup, type NewGroup } from '../../../core/groups/founding'
import { type Adding, addMembers, removeMembers, sendable } from '../../../core/groups/membership'
import { useReply } from '../../../core/hooks/useReply'
import { toast } from '../../../core/toast'
import type { GroupMember, GroupMemberChange, ImGroup } from '../../../core/types/groups'

/** How the chosen people are added to a group, and how the group is created if there is none. */
export interface Invitation extends Adding {
  nobodyChosen: string
  invited: string
  group?: Omit<NewGroup, 'name'>
  longestName?: number
}

export const INVITATION: Invitation = {
  form: 'ids',
  welcome: true,
  nobodyChosen: '请选择邀请的成员',
  invited: '邀请成员成功',
}

interface Options {
  /** The group to invite into. Without it a new group is created. */
  group?: ImGroup
  chosen: readonly GroupMember[]
  /** True while the list is loading: then nobody can be invited. */
  isLoading?: boolean
  invitation?: Invitation
}

/**
 * Brings the chosen people of a picker into a group or out of it. Then the screen closes, and its opener gets the
 * change.
 */
export function useMembership(options: Options) {
  const { group, chosen, isLoading = false, invitation = INVITATION } = options
  // All pickers answer with a `GroupMemberChange`, so any of their routes fits here.
  const reply = useReply<'IMGroupMembersManager'>()
  const [isBusy, setBusy] = useState(false)
  const [isNaming, setNaming] = useState(false)
  /** The id of a group that was created here although adding its members failed. A second try uses it again. */
  const foundedId = useRef<string | null>(null)
  const isWaiting = isLoading || isBusy

  const carryOut = async (work: Promise<GroupMemberChange | null>, done?: string) => {
    setBusy(true)
    const change = await work
    setBusy(false)
    if (!change) return
    if (done) toast(done)
    reply(change)
  }

  const add = (groupId: string) =>
    carryOut(addMembers(groupId, chosen, invitation), foundedId.current ? '创建成功' : invitation.invited)

  const invite = () => {
    if (isWaiting) return toast('加载中，请稍候')
    if (!sendable(chosen, invitation).length) return toast(invitation.nobodyChosen)
    const groupId = group?.groupId ?? foundedId.current
    if (groupId) add(groupId)
    else setNaming(true)
  }

  const found = async (name: string) => {
    const { group: founding, form } = invitation
    if (!founding || isWaiting || (form === 'clerks' && !name)) return
    if (name.length > 30) return toast('群昵称不能超过30个字符')
    setNaming(false)
    setBusy(true)
    foundedId.current = await foundGroup({ ...founding, name }, { heading: form === 'clerks' })
    if (foundedId.current) return add(foundedId.current)
    setBusy(false)
  }

  const remove = () => {
    if (!group || isWaiting) return
    if (!chosen.length) return toast('请选择要移除的成员')
    carryOut(removeMembers(group.groupId, chosen))
  }

  return {
    isBusy,
    invite,
    remove,
    /** Props of the dialog that asks for the name of a new group. */
    naming: {
      visible: isNaming,
      maxLength: invitation.longestName ?? 16,
      onConfirm: found,
      onCancel: () => setNaming(false),
    },
  }
}
