import { InviteeFormScreen } from './InviteeFormScreen'
import { exclusiveForm } from './inviteeForms'

export default class PromoterInviteInfoExclusive extends InviteeFormScreen {
  protected form = exclusiveForm
}
