import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import { d } from '../../core/state'
import type { User } from '../../core/types/user'
import EnterpriseQrCode from './EnterpriseQrCode'

jest.mock('../../core/native/album', () => ({ album: {} }))

/** What the platform answers to every request. */
let answer: { status: number; data?: string }

beforeEach(() => {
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
