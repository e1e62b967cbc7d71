import { OWNER } from '../../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../../e2e/routes/samples'
import { memberOf } from '../../../server/groups/contacts'
import { findGroup, showGroup } from '../../../server/groups/store'
import type { IMGroupRoutes } from './routes'

const [TEA_MAKER, TEA_SHOP, HEAD_STORE, RUNNING_SHOP, PARTNER] = ['2002', '2003', '2004', '2007', '1005']

const inGroup =
  (groupId: string) =>
  ({ world }: Demo) => {
    const group = findGroup(world, groupId)
    const members = group.affiliations.map(userId => memberOf(world, group, userId))
    return {
      groupData: showGroup(group),
      groupMembersList: members,
      groupUserArr: group.affiliations,
      peopleNumber: members.length,
    }
  }

const family = inGroup('100001')
const runners = { user: RUNNING_SHOP, params: inGroup('100003') }

export default {
  user: OWNER,
  mode: 'SHOPPING',
  routes: {
    IMSelectGroupCard: { user: PARTNER, params: family },
    IMGroupChatSettings: runners,
    AgentGroupChatSettings: { user: HEAD_STORE, params: inGroup('100004') },
    IMCheckMoreGroupMember: runners,
    IMGroupMembersManager: runners,
    IMDeleteGroupMembers: { user: '3001', params: family },
    IMAdministratorList: { params: family },
    IMAddAdministrator: { params: demo => ({ ...family(demo), adminList: [{ userId: '3001' }] }) },
    IMDeleteAdministratorList: { params: demo => ({ ...family(demo), groupUserArr: ['3001'] }) },
    IMInviteGroupMembers: {
      user: TEA_SHOP,
      params: { pageType: 'create', merchantData: { code: 'M1003' } },
    },
    IMSelectInvitedMerchants: runners,
    MultiEnterpriseGroupPicker: { params: inGroup('100005') },
    CreatingAgentGroup: { user: TEA_MAKER },
    MerchantsChannelSelectAgency: { user: HEAD_STORE, params: inGroup('100004') },
    IMinvitationBranch: { user: HEAD_STORE },
  },
} satisfies Samples<typeof IMGroupRoutes>
