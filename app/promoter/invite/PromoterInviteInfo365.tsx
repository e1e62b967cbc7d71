import { gated } from '../../component/states/LoginGate'
import { InviteeFormPage } from './InviteeFormPage'
import { smartCardForm } from './inviteeForms'

export default gated(function PromoterInviteInfo365() {
  return <InviteeFormPage form={smartCardForm} />
})
