/** Adding people to a group and removing them: the call, the notice, the report and the events. */
import { groupManageCalls } from '../calls/groups'
import { emit } from '../events'
import { joinTheGroupChat } from '../messenger/groupEntry'
import { service } from '../service'
import { d } from '../state'
import { toast } from '../toast'
import type { GroupMember, GroupMemberChange, ImGroupMemberCard } from '../types/groups'
import { joinNotice } from './groupTexts'

const api = service(groupManageCalls)

const idsOf = (members: readonly GroupMember[]) => [...new Set(members.flatMap(({ userId }) => userId || []))]

const sendMap = (groupId: string, members: readonly GroupMember[], field: 'id' | 'merchantCode') =>
  api.postMultipleGroupsAddUsers({
    groupId,
    users: JSON.stringify(Object.fromEntries(members.map(member => [member.userId, member[field]]))),
  })

const cardOf = (groupId: string, { id, userId, name, headimg }: GroupMember): ImGroupMemberCard => ({
  groupId,
  cardId: id ?? userId,
  userId,
  nickname: name,
  headimg,
})

/** The forms in which the platform takes new members, and the field that each needs beside the user's id. */
const FORMS = {
  ids: {
    needs: 'userId',
    send: (groupId: string, members: GroupMember[]) =>
      api.ImGroupAddmember(groupId, JSON.stringify(idsOf(members))),
  },
  partners: {
    needs: 'userId',
    send: (groupId: string, members: GroupMember[]) =>
      api.ImGroupJsonAddmember({
        groupId,
        ids: JSON.stringify(idsOf(members)),
        cards: JSON.stringify(members.map(member => cardOf(groupId, member))),
      }),
  },
  clerks: { needs: 'id', send: (groupId: string, members: GroupMember[]) => sendMap(groupId, members, 'id') },
  agents: {
    needs: 'merchantCode',
    send: (groupId: string, members: GroupMember[]) => sendMap(groupId, members, 'merchantCode'),
  },
} as const

export interface Adding {
  form: keyof typeof FORMS
  /** Sends the group a notice that welcomes the new members. */
  welcome?: boolean
}

/** The chosen people whose records are complete enough to be sent. */
export const sendable = (chosen: readonly GroupMember[], { form }: Adding): GroupMember[] =>
  chosen.filter(member => member.userId && member[FORMS[form].needs])

/** Adds members to a group. Answers the change, or null after a toast that says why it failed. */
export const addMembers = async (
  groupId: string,
  chosen: readonly GroupMember[],
  adding: Adding,
): Promise<GroupMemberChange | null> => {
  const members = sendable(chosen, adding)
  const { success, message } = await FORMS[adding.form].send(groupId, members)
  if (!success) {
    toast(message)
    return null
  }
  const notice = adding.welcome && joinNotice(chosen)
  const jsonName = notice ? await joinTheGroupChat({ groupId }, notice) : null
  emit('groupNameChange')
  return { type: 'add', jsonName, peopleNumber: idsOf(members).length }
}

/** Removes members from a group, never the user himself. Answers the change, or null after a toast. */
export const removeMembers = async (
  groupId: string,
  chosen: readonly GroupMember[],
): Promise<GroupMemberChange | null> => {
  const ids = idsOf(chosen).filter(id => id !== d.user?.id)
  const { success, message } = await api.ImGroupRemovemembers(groupId, JSON.stringify(ids))
  toast(success ? '移除成功' : message)
  if (!success) return null
  emit('groupNameChange')
  return { type: 'remove', jsonName: null, peopleNumber: ids.length }
}
