import { type ComponentProps, useEffect, useRef } from 'react'
import {
  CardInvitation,
  type CardInvitationHandle,
  type InvitingCard,
} from '../../../component/shareModule/CardInvitation'
import { InviteCustomerButton } from '../../../component/shareModule/InviteCustomerButton'
import { d } from '../../../core/state'

type Props = ComponentProps<typeof CardInvitation> & { opensAtOnce?: boolean }

/** The floating button and its share panel. Only the holder of the card can invite with it. */
export function InviteCustomers({ opensAtOnce, ...props }: Props) {
  const invitation = useRef<CardInvitationHandle>(null)
  useEffect(() => {
    if (opensAtOnce) invitation.current?.handleShareClerk()
  }, [opensAtOnce])
  return (
    <>
      <InviteCustomerButton onPress={() => invitation.current?.handleShareClerk()} />
      {String(props.card.userId) === d.user?.id && <CardInvitation ref={invitation} {...props} />}
    </>
  )
}

/** An invitation whose panel is open from the start. Its card shows `role` as it is given. */
export function InviteCustomerCard({
  clerkId: id,
  role,
  ...card
}: Omit<InvitingCard, 'id'> & { clerkId: string; role?: string }) {
  return <InviteCustomers opensAtOnce card={{ ...card, id, position: role }} />
}
