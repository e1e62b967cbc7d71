import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { d } from '../../core/state'
import { showPictures } from '../media/showPictures'
import { CardInvitation, type CardInvitationHandle } from './CardInvitation'

jest.mock('../../core/native/capture', () => ({ capture: async () => 'file:///card.png' }))

const card = { id: '1', userId: '1', userCode: 'U1', merchantCode: 'M1', headimg: 'a/b.png' }

test.each([
  ['opens for a user who has waited', false],
  ['does not open over another screen', true],
])('once the picture of the card has loaded, the panel %s', async (_, hasLeft) => {
  const invitation = createRef<CardInvitationHandle>()
  render(<CardInvitation ref={invitation} card={card} />)
  const inviting = invitation.current!.handleShareClerk()
  if (hasLeft) d.scenes = [...d.scenes]
  await showPictures()
  await act(() => inviting)
  expect(Boolean(screen.queryByText('朋友圈'))).toBe(!hasLeft)
})
