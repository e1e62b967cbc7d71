/*
 * Answers the calls that look up, list, create and extend groups, all working on one map held per
 * world. A created group starts with its owner as sole member, and later additions change that
 * stored object in place.
 */
import { groupCalls } from '../app/core/calls/groups'
import type { ImGroup } from '../app/core/types/groups'
import { answers } from './answers'
import { refuse } from './refusal'
import { piece, type World } from './world'

export const groups = piece(() => new Map<string, ImGroup>())

const find = (world: World, groupId = ''): ImGroup => groups(world).get(groupId) ?? refuse('无此群信息!')

export const groupEndpoints = answers(groupCalls, {
  HuanXinImGroupInfo: ({ groupId }, { world }) => find(world, groupId),

  huanXinImGroupJoinedgroups: (_, { world, user }) =>
    [...groups(world).values()].filter(group => group.affiliations?.includes(user.id)),

  huanXinImGroupCreate({ json = '{}' }, { world, user }) {
    const { groupname, headimg, type } = JSON.parse(json)
    if (typeof groupname !== 'string' || !groupname.trim()) refuse('请填写群名称')
    // The first group gets 200000, the second 200001; ids stay unique only while no group leaves
    // the map.
    const groupId = String(200_000 + groups(world).size)
    const group = { groupId, name: groupname, headimg, type, owner: user.id, affiliations: [user.id] }
    groups(world).set(groupId, { ...group, verify: 0 })
    return { groupId }
  },

  ImGroupAddmembedr({ groupId, userId = '' }, { world, user }) {
    const group = find(world, groupId)
    // Users may add themselves, but adding someone else takes the owner.
    if (userId !== user.id && group.owner !== user.id) refuse('只有群主可以添加成员')
    // Adding a member twice changes nothing and still succeeds.
    if (!group.affiliations!.includes(userId)) group.affiliations!.push(userId)
    return null
  },
})
