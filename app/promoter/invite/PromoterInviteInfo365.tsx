import { InviteeFormScreen } from './InviteeFormScreen'
import { smartCardForm } from './inviteeForms'

export default class PromoterInviteInfo365 extends InviteeFormScreen {
  protected form = smartCardForm
}
