import { act, fireEvent, screen } from '@testing-library/react-native'
import { showPictures } from '../../component/media/showPictures'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { capture } from '../../core/native/capture'
import { d } from '../../core/state'
import type { ClerkCard } from '../../core/types/card'
import type { User } from '../../core/types/user'
import MineAgentInvite from '../../promoter/invite/MineAgentInvite'
import EnterpriseQrCode from './EnterpriseQrCode'
import MerchantClerkQrcode from './MerchantClerkQrcode'
import MineQrcodePage from './MineQrcodePage'

jest.mock('../../core/native/album', () => ({ album: { save: async () => {} } }))
jest.mock('../../core/native/capture', () => ({ capture: jest.fn(async () => 'file:///code.png') }))
jest.mock('../../core/permissionPrompt', () => ({ testStoragePermissions: async () => true }))
jest.mock('../../core/share/wxEnable', () => ({ wxEnable: () => true }))

const CARD = { id: '7', merchantCode: 'M1' } as ClerkCard

/** What the platform answers to every request. */
let answer: { status: number; data?: string }

beforeEach(() => {
  jest.mocked(capture).mockClear()
  answer = { status: 500 }
  global.fetch = jest.fn(async () => ({ status: answer.status, json: async () => answer })) as never
  d.user = { id: '1', code: 'U1', merchantCode: 'M1' } as User
})

test('the code for orders is not replaced by that of the shop, and can be asked for again', async () => {
  renderScreen(<EnterpriseQrCode routerKey="订单核销码" />)
  expect(screen.queryByText('保存至相册')).toBeNull()
  await screen.findByText('二维码未加载')
  expect(screen.queryByText('保存至相册')).toBeNull()
  answer = { status: 200, data: 'https://a.com/code.png' }
  await act(async () => fireEvent.press(screen.getByLabelText('重新加载')))
  await screen.findByText('保存至相册')
})

test.each([
  ['an invitation is not saved', () => <MineAgentInvite data="888888" />, '保存至相册'],
  ['an invitation is not shared', () => <MineAgentInvite data="888888" />, '分享'],
  ['a card is not shared', () => <MerchantClerkQrcode data={CARD} />, '分享名片'],
])('%s before it has its code, which is asked for again', async (_, page, label) => {
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  renderScreen(page())
  await act(async () => {})
  answer = { status: 200, data: 'https://a.com/code.png' }
  const press = () => act(async () => fireEvent.press(screen.getByText(label)))
  await press()
  expect([toasts, jest.mocked(capture).mock.calls]).toEqual([['二维码不存在'], []])
  // A button takes no second tap within a second.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2000)
  await press()
  await showPictures()
  expect(capture).toHaveBeenCalledTimes(1)
  stop()
})

test('a picture for friends is not made before it has the own code, which is asked for again', async () => {
  const opened: string[] = []
  const stop = listen('NavView', ({ name }) => opened.push(String(name)))
  renderScreen(<MineQrcodePage />)
  await screen.findByText('二维码未加载')
  answer = { status: 200, data: 'https://a.com/code.png' }
  await act(async () => fireEvent.press(screen.getByText('保存至相册')))
  expect(opened).toEqual([])
  fireEvent.press(screen.getByText('分享'))
  expect(opened).toEqual(['MineQrcodePicture'])
  stop()
})
