import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { AppLoader } from './AppLoader'
import { boot } from './boot'

jest.mock('./boot')

test.each([true, false])('a start-up that fails, with showLoading %p', async showLoading => {
  jest.mocked(boot).mockReset().mockResolvedValueOnce(false).mockResolvedValue(true)
  const finish = jest.fn()
  render(<AppLoader showLoading={showLoading} finish={finish} renderContentView={() => null} />)
  await waitFor(() => expect(finish).toHaveBeenCalled())
  if (showLoading) fireEvent.press(await screen.findByText('网络状态异常'))
  expect(screen.queryByText('网络状态异常')).toBeNull()
  await waitFor(() => expect(boot).toHaveBeenCalledTimes(showLoading ? 2 : 1))
  expect(finish).toHaveBeenCalledTimes(1)
})
