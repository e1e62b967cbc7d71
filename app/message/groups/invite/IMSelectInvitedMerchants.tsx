import { d } from '../../../core/state'
import { enterpriseOfGroup } from '../api'
import { without } from '../picker/candidates'
import IMInviteGroupMembers from './IMInviteGroupMembers'

/** Offers the card holders who are not in the group yet, or when founding those of the user's own enterprise. */
export default class IMSelectInvitedMerchants extends IMInviteGroupMembers {
  protected async merchantCode() {
    return this.group ? enterpriseOfGroup(this.group) : (d.user?.merchantCode ?? '')
  }

  protected async fetch() {
    const clerks = await super.fetch()
    return clerks && without(clerks, this.params.groupUserArr)
  }
}
