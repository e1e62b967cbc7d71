import { act, fireEvent, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { failed, succeeded } from '../../core/answer'
import { emit } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import { signStatus } from '../../core/types/agreement'
import ProtocolSign from './ProtocolSign'

test('an agreement for which the signer has handed in his data does not ask for them again', async () => {
  d.user = { id: '1' } as never
  let state: number | null = signStatus.new
  jest.spyOn(httpClient, 'get').mockImplementation(async () => {
    if (state === null) return failed(0, 'http.timeout', '网络不给力') as never
    return succeeded([{ fileId: 'A1', fileName: '平台服务协议', signStatus: state }], '', '') as never
  })
  renderScreen(
    <Provider store={configureStore()}>
      <ProtocolSign />
    </Provider>,
  )
  await screen.findByText('待提交资料 ›')
  state = null
  await act(async () => emit('protocolSignReload'))
  expect(screen.queryByText('待提交资料 ›')).toBeNull()
  state = signStatus.auditing
  fireEvent.press(screen.getByLabelText('重新加载'))
  await screen.findByText('审核中 ›')
})
