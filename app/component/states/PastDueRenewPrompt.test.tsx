import { act, render } from '@testing-library/react-native'
import { emit } from '../../core/events'
import { MERCHANT_STATUS_PASTDUE } from '../../core/merchantTypes'
import { d } from '../../core/state'
import { PastDueRenewPrompt } from './PastDueRenewPrompt'

test.each(['pastDuePay', 'merchantUpgrade'] as const)(
  'nobody is asked to renew any more once the platform sends %s',
  async event => {
    d.user = { id: '1', merchantCode: 'M1' } as never
    const { queryByText } = render(
      <PastDueRenewPrompt merchantData={{ code: 'M1', status: MERCHANT_STATUS_PASTDUE }} />,
    )
    expect(queryByText('立即续费')).toBeTruthy()
    await act(async () => emit(event))
    expect(queryByText('立即续费')).toBeNull()
  },
)
