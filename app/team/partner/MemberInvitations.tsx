import { type ComponentProps, useRef, useState } from 'react'
import { CardInvitation, type CardInvitationHandle } from '../../component/shareModule/CardInvitation'
import { InviteCustomerButton } from '../../component/shareModule/InviteCustomerButton'
import { PartnerInviteToggle } from '../../component/shareModule/PartnerInviteToggle'
import { RecruitLayer } from '../../component/shareModule/RecruitLayer'

interface Props extends Omit<ComponentProps<typeof CardInvitation>, 'ref'> {
  /** The card is the user's own: only then it invites. */
  isOwn: boolean
  /** A business partner, who also invites partners. */
  isManager: boolean
}

/** The floating buttons with which a partner invites customers and partners. */
export function MemberInvitations({ isOwn, isManager, ...invitation }: Props) {
  const panel = useRef<CardInvitationHandle>(null)
  const [isRecruiting, setRecruiting] = useState(false)
  const inviteCustomer = () => panel.current?.handleShareClerk()
  const { merchantCode, merchantBgUrls } = invitation.card
  return (
    <>
      {isOwn && isManager ? (
        <PartnerInviteToggle inviteCustomer={inviteCustomer} inviteSaver={() => setRecruiting(true)} />
      ) : (
        <InviteCustomerButton onPress={inviteCustomer} />
      )}
      {isOwn && <CardInvitation ref={panel} {...invitation} />}
      <RecruitLayer
        visible={isRecruiting}
        onClose={() => setRecruiting(false)}
        merchantCode={merchantCode}
        picture={merchantBgUrls?.[0]}
        role={1}
      />
    </>
  )
}
