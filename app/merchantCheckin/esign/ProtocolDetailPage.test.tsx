import { fireEvent, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { signStatus } from '../../core/types/agreement'
import ProtocolDetailPage from './ProtocolDetailPage'

jest.mock('expo-media-library', () => ({}))
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({ __esModule: true, default: {} }))

test('an agreement can be signed from its page when the audit has passed meanwhile', async () => {
  d.user = { id: '1' } as never
  const data = { fileId: 'A1', fileName: '平台服务协议', signStatus: signStatus.auditing }
  const passed = { ...data, signStatus: signStatus.passed, signUrl: 'https://sign.example/1' }
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(passed, '', '') as never)
  const opened: unknown[] = []
  listen('NavView', ({ name }) => opened.push(name))
  renderScreen(<ProtocolDetailPage data={data} />)
  fireEvent.press(await screen.findByText('去签署'))
  expect(opened).toEqual(['ProtocolSignConfirm'])
})
