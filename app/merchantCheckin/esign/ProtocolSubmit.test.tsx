import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { failed, succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { type AgreementRecord, signStatus } from '../../core/types/agreement'
import ProtocolSubmit from './ProtocolSubmit'

test('what a signer has typed is kept as soon as he leaves the app, but for the number of his identity card', async () => {
  const listeners = new Set<(state: AppStateStatus) => void>()
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, hear) => {
    listeners.add(hear)
    return { remove: () => listeners.delete(hear) } as never
  })
  d.user = { id: '1' } as never
  renderScreen(<ProtocolSubmit data={{ fileName: '入驻协议' } as AgreementRecord} />)
  fireEvent.changeText(screen.getByPlaceholderText('请输入姓名'), '何小满')
  fireEvent.changeText(screen.getByPlaceholderText('请输入身份证号'), '110101199003071234')
  await act(async () => {
    for (const hear of [...listeners]) hear('background')
  })
  expect(d.esignSubmitData).toMatchObject({ name: '何小满' })
  expect(JSON.stringify(d.esignSubmitData)).not.toContain('110101199003071234')
})

test('a signer whose data have arrived waits for the audit, although the answer was lost', async () => {
  d.user = { id: '1' } as never
  const agreement: AgreementRecord = { fileId: 'A1', fileName: '入驻协议', signStatus: signStatus.auditing }
  const identity = {
    name: '何小满',
    idNumber: '1',
    ideAddr: '杭州',
    mobile: '13900000002',
    ideFront: 'a',
    ideBack: 'b',
  }
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded({ ...agreement, ...identity }, '', '') as never)
  jest.spyOn(httpClient, 'post').mockResolvedValue(failed(0, 'http.timeout', '网络不给力') as never)
  const opened: unknown[] = []
  listen('NavView', ({ name }) => opened.push(name))
  renderScreen(<ProtocolSubmit data={{ ...agreement, signStatus: signStatus.new }} />)
  await screen.findByDisplayValue(identity.ideAddr)
  fireEvent.press(screen.getByText('下一步'))
  await waitFor(() => expect(opened).toEqual(['ProtocolSubmitAudit']))
})
