import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import AuthcIdentityCard from '../account/certification/AuthcIdentityCard'
import { failed, succeeded } from '../core/answer'
import { renderScreen } from '../core/hooks/renderScreen'
import { httpClient } from '../core/httpClient'
import { d } from '../core/state'
import ProtocolSubmit from './esign/ProtocolSubmit'
import MerchantInfoAuditEdit from './materials/MerchantInfoAuditEdit'

jest.mock('../component/places/AddressLocationInput', () => ({ AddressLocationInput: () => null }))

const agreement = { fileId: 'A1', fileName: '平台服务协议', signStatus: 2 }

/** A form, its button, the record that was handed in, and what shows of it. */
test.each<[ReactElement, string, unknown, string]>([
  [<MerchantInfoAuditEdit key="" />, '提交审核', { merchantType: 'merchant', name: '何家果园' }, '何家果园'],
  [<AuthcIdentityCard key="" />, '重新提交审核', [{ type: 'idCard', status: 0, name: '何小满' }], '何小满'],
  [<ProtocolSubmit key="" data={agreement} />, '下一步', { name: '何小满' }, '何小满'],
])('form %# does not ask for what was handed in before', async (form, button, record, words) => {
  d.user = { id: '1' } as never
  const get = jest.spyOn(httpClient, 'get')
  get.mockResolvedValueOnce(failed(0, 'http.timeout', '网络不给力') as never)
  get.mockResolvedValue(succeeded(record, '', '') as never)
  renderScreen(form)
  const again = await screen.findByLabelText('重新加载')
  expect(screen.queryByText(button)).toBeNull()
  fireEvent.press(again)
  await screen.findByText(button)
  await waitFor(() => expect(screen.queryByText(words) ?? screen.queryByDisplayValue(words)).toBeTruthy())
})
