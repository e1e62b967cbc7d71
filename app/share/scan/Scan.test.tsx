import { act } from '@testing-library/react-native'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { permissions } from '../../core/native/permissions'
import { d } from '../../core/state'
import Scan from './Scan'

jest.mock('./PictureCode', () => ({ PictureCode: () => null }))

test('a code from before the login opens without the camera', async () => {
  const camera = jest.spyOn(permissions, 'ask').mockResolvedValue([])
  const opened = jest.fn()
  listen('NavView', opened)
  d.user = { id: '1' } as never
  renderScreen(<Scan code={{ data: '{"Tyle":"ClerkQrcode","clerkId":"7"}', type: 'QR_CODE' }} />)
  await act(async () => {})
  expect(opened).toHaveBeenCalledTimes(1)
  expect(camera).not.toHaveBeenCalled()
})
