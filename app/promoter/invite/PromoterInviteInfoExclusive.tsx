import { gated } from '../../component/states/LoginGate'
import { InviteeFormPage } from './InviteeFormPage'
import { exclusiveForm } from './inviteeForms'

export default gated(function PromoterInviteInfoExclusive() {
  return <InviteeFormPage form={exclusiveForm} />
})
