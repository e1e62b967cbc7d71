import { groupRights } from '../../../core/groups/groupRights'
import { d } from '../../../core/state'
import { loadAdmins } from '../api'
import type { Candidate } from '../picker/candidates'
import { MemberPicker } from '../picker/MemberPicker'

/** A picker over the members of a group, in which only those can be chosen whom the user may remove. */
export abstract class RemovalPicker<S = object> extends MemberPicker<object, S> {
  private admins: string[] = []

  /** Answers whether the administrators are known. */
  protected async loadRights(): Promise<boolean> {
    const admins = await loadAdmins(this.group!.groupId)
    this.admins = admins ?? []
    return admins !== null
  }

  protected get rights() {
    return groupRights(this.group!, this.admins, d.user?.id)
  }

  protected canChoose({ userId }: Candidate) {
    return this.rights.canRemove(userId)
  }

  protected officeOf({ userId }: Candidate) {
    return { isOwner: userId === this.group?.owner, isAdmin: this.admins.includes(userId) }
  }
}
