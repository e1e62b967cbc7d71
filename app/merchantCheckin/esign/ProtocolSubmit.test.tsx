import { act, fireEvent, screen } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import { d } from '../../core/state'
import type { AgreementRecord } from '../../core/types/agreement'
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
