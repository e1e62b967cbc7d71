import { useRef, useState } from 'react'
import { CardInvitation, type CardInvitationHandle } from '../../component/shareModule/CardInvitation'
import { InviteCustomerButton } from '../../component/shareModule/InviteCustomerButton'
import { PartnerInviteToggle } from '../../component/shareModule/PartnerInviteToggle'
import { RecruitLayer } from '../../component/shareModule/RecruitLayer'
import type { ClerkCard } from '../../core/types/card'

interface Props {
  card: ClerkCard
  /** Only a business partner invites partners, too. */
  isManager: boolean
  bgUrls: string[]
}

/** The floating buttons with which a partner invites customers and partners to his own card. */
export function MemberInvitations({ card, isManager, bgUrls }: Props) {
  const invitation = useRef<CardInvitationHandle>(null)
  const [isRecruiting, setRecruiting] = useState(false)
  const inviteCustomer = () => invitation.current?.handleShareClerk()
  return (
    <>
      {isManager ? (
        <PartnerInviteToggle inviteCustomer={inviteCustomer} inviteSaver={() => setRecruiting(true)} />
      ) : (
        <InviteCustomerButton onPress={inviteCustomer} />
      )}
      <CardInvitation ref={invitation} card={{ ...card, merchantBgUrls: bgUrls }} />
      <RecruitLayer
        visible={isRecruiting}
        onClose={() => setRecruiting(false)}
        merchantCode={card.merchantCode}
        picture={bgUrls[0]}
        role={1}
      />
    </>
  )
}
