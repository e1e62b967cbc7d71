import '../../../e2e/routes/nativeFakes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import LiveInfoEditor from '../start/LiveInfoEditor'
import LivePrecastList from './LivePrecastList'

test('a new pre-broadcast begins with the name of the enterprise', async () => {
  jest.spyOn(httpClient, 'get').mockResolvedValue({ success: true, data: { list: [] } } as never)
  let params: object | null | undefined
  listen('NavView', request => {
    params = request.options
  })
  renderScreen(<LivePrecastList chatroomId="1" enterprise={{ name: '青禾鲜果' } as never} />)
  await act(async () => {})
  await act(async () => fireEvent.press(screen.getByText('新增')))
  render(<LiveInfoEditor {...(params as Parameters<typeof LiveInfoEditor>[0])} />)
  expect(screen.getByDisplayValue('青禾鲜果')).toBeTruthy()
})
