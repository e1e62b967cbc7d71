import '../../../e2e/routes/nativeFakes'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { RefreshControl } from 'react-native'
import { failed, succeeded } from '../../core/answer'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import RedEnvelopeReceiveList from './redEnvelopeReceiveList'

test('a pull brings what the viewer has got, after it could not be loaded', async () => {
  d.user = { id: 'me' } as never
  const claim = { toUserName: '小满', amount: 200 }
  let canTell = false
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    if (!url.endsWith('/status'))
      return succeeded({ list: [claim], extend: { num: 2, numReceived: 1 } }, '', '')
    return canTell ? succeeded({ status: 2, data: { amount: 332 } }, '', '') : failed(500, 'http.error', '')
  })
  renderScreen(<RedEnvelopeReceiveList data={{ relationCode: 'R1', userName: '陈立行' } as never} />)
  await screen.findByText('小满')
  expect(screen.queryByText(/3\.32/)).toBeNull()
  canTell = true
  await act(async () => fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh'))
  await screen.findByText(/3\.32/)
})
