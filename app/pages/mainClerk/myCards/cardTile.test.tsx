import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { businessCardGroup } from '../../../core/cards/groups'
import { emit } from '../../../core/events'
import { getLocalImgMap } from '../../../core/fileDownload/avatars'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { api } from '../api'
import { MyClerkCardsPage } from './MyClerkCardsPage'
import { SmartClerkCardItem } from './SmartClerkCardItem'

const mockCard = {
  id: '7',
  userId: '1',
  name: '何小满',
  status: 1,
  merchantCode: 'M1',
  merchantType: 'merchant',
  groupId: 'g',
} as ClerkCard

jest.mock('../../../core/cards/groups')
jest.mock('../../../core/fileDownload/avatars')
jest.mock('../../../core/messenger/messages', () => ({
  getsTheMessageHistory: async () => ({ type: 'data', list: [] }),
}))
jest.mock('../api', () => ({
  ...jest.requireActual('../api'),
  api: {
    getMineClerk: jest.fn(async () => ({ success: true, data: mockCard })),
    getClerkTagCodeList: async () => ({ success: true, data: [] }),
    pageClerkMineListByFilter: async () => ({ success: true, data: [] }),
  },
}))

test('a tile can be tapped, and has the icon for more only with a handler', () => {
  const [onMore, onPress] = [jest.fn(), jest.fn()]
  const props = { data: mockCard, isSharing: false, onPress, onShare() {} }
  render(<SmartClerkCardItem {...props} />)
  expect(screen.queryByLabelText('更多')).toBeNull()
  screen.rerender(<SmartClerkCardItem {...props} onMore={onMore} />)
  fireEvent.press(screen.getByLabelText('更多'))
  expect([onMore.mock.calls, onPress.mock.calls]).toEqual([[[mockCard, '']], []])
  fireEvent.press(screen.getByText('何小满'))
  expect(onPress.mock.calls).toEqual([[mockCard]])
})

test.each([
  [{ merchantStatus: -1 }, '名片所属企业待支付', false],
  [{ merchantStatus: 2 }, '名片所属企业审核中', false],
  [{ merchantStatus: 4 }, '名片所属企业被拒绝', false],
  [{ merchantStatus: 3 }, '名片所属企业已过期', true],
  [{ merchantStatus: 3, merchantUserId: '1' }, '名片所属企业已过期', false],
  [{ merchantStatus: 1, merchantHidden: '1', merchantUserId: '1' }, '名片所属企业被下架', false],
  [{ merchantStatus: 0, merchantHidden: '1', merchantUserId: '1' }, '名片已失效', true],
  [{ merchantStatus: 3, status: -1, merchantUserId: '1' }, '名片已失效', true],
])('the tile of a card with %j reads %s', (state, words, isDeletable) => {
  const data = { ...mockCard, ...state } as ClerkCard
  render(<SmartClerkCardItem data={data} isSharing={false} onPress={() => {}} onShare={() => {}} />)
  screen.getByText(words)
  expect(Boolean(screen.queryByText('删除'))).toBe(isDeletable)
})

test("portraits that were downloaded meanwhile go with the card's group", async () => {
  d.user = { id: '1001' } as never
  render(<MyClerkCardsPage />)
  await screen.findByText('何小满')
  jest.mocked(getLocalImgMap).mockImplementation(async answer => answer({ member: 'portrait.png' }))
  act(() => emit('LocalImageLoadComplete'))
  fireEvent.press(screen.getByLabelText('企业群'))
  expect(jest.mocked(businessCardGroup).mock.calls[0][2]).toEqual(['portrait.png'])
})

test("a founder's card opens as soon as the enterprise has passed its review", async () => {
  d.user = { id: '1001' } as never
  Object.assign(mockCard, { merchantStatus: 2 })
  render(<MyClerkCardsPage />)
  await screen.findByText('名片所属企业审核中')
  jest
    .mocked(api.getMineClerk)
    .mockResolvedValue({ success: true, data: { ...mockCard, merchantStatus: 1 } } as never)
  await act(async () => emit('merchantCheckIn'))
  expect(screen.queryByText('名片所属企业审核中')).toBeNull()
})
