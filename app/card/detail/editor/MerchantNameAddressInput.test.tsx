import { render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { MerchantNameAddressInput } from './MerchantNameAddressInput'

jest.mock('react-native-webview', () => ({ WebView: () => null }))

test.each([
  ['365', 'OWN', true],
  ['365', 'OTHER', false],
  ['merchant', 'OWN', false],
])("a card in the %s enterprise %s edits that enterprise's name: %s", (merchantType, merchantCode, edits) => {
  d.user = { id: 'me', merchantCode: 'OWN' } as never
  const data = {
    merchantType,
    merchantCode,
    merchantName: '林间茶室',
    merchantAddr: '文三路1号',
  } as ClerkCard
  render(<MerchantNameAddressInput data={data} addressRef={createRef()} getChangeMerchantText={() => {}} />)
  expect(Boolean(screen.queryByDisplayValue('林间茶室'))).toBe(edits)
})
