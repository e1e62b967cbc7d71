import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { BUSINESS } from '../../core/config'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import CheckinPictureExample from './CheckinPictureExample'

test('whoever has just paid enters the workbench, though his record does not know the enterprise yet', async () => {
  d.user = { id: '1' } as never
  jest
    .spyOn(httpClient, 'get')
    .mockResolvedValue(succeeded({ id: '1', merchants: [{ code: 'M1' }] }, '', '') as never)
  const modes: string[] = []
  listen('switchModeEvent', ({ modeName }) => modes.push(modeName))
  renderScreen(<CheckinPictureExample />)
  fireEvent.press(screen.getByText('暂未准备，直接进入工作台'))
  await waitFor(() => expect(modes).toEqual([BUSINESS]))
})
