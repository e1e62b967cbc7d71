import { ImGroupType } from '../../../core/groups/groupRights'
import type { Invitation } from '../picker/MemberPicker'
import CreatingAgentGroup from './CreatingAgentGroup'

/** The agent picker that founds through the messaging service, and sends user ids alone. */
export default class MerchantsChannelSelectAgency extends CreatingAgentGroup {
  protected get invitation(): Invitation {
    return {
      ...super.invitation,
      form: 'ids',
      nobodyChosen: this.group ? '请选择邀请的成员' : '请选择需要邀请的代理商',
      group: { type: ImGroupType.agents },
      longestName: 30,
    }
  }
}
