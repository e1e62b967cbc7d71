import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { failed, succeeded } from '../../../core/answer'
import { listen } from '../../../core/events'
import { renderScreen } from '../../../core/hooks/renderScreen'
import { httpClient } from '../../../core/httpClient'
import { d } from '../../../core/state'
import { NO_ROOM } from '../../../core/storage'
import { applyApi } from '../api'
import { applyCheck } from '../calls'
import MerchantClertApply from './MerchantClertApply'

test.each([
  ['without an answer that waits at the enterprise', 'http.error', applyCheck.pending, 1],
  ['without an answer that has not arrived', 'http.error', applyCheck.free, 0],
  ['that is refused because an older one waits', 'application.exists', applyCheck.pending, 0],
])('an application %s counts as what it is', async (_, code, standing, times) => {
  d.user = { id: 'me', phone: '13800000001', nickname: '林', headimg: 'h' } as never
  jest.spyOn(httpClient, 'get').mockResolvedValue(failed(500, '', ''))
  const checked = jest
    .spyOn(applyApi, 'clerk_apply_check')
    .mockResolvedValue(succeeded<number>(applyCheck.free, '', ''))
  jest.spyOn(applyApi, 'clerk_apply').mockResolvedValue(failed(500, code, '没有提交'))
  const done = jest.fn()
  const stop = listen('MerchantClerkEditContacts', done)
  renderScreen(<MerchantClertApply data={{ code: 'M1' }} />)
  await act(async () => {})
  checked.mockResolvedValue(succeeded<number>(standing, '', ''))
  await act(async () => fireEvent.press(screen.getByText('提交申请')))
  await act(async () => {})
  stop()
  expect(done).toHaveBeenCalledTimes(times)
})

test.each([
  ['is saved', 0, '模板已保存，名片申请尚未提交'],
  ['a full phone refuses', 2, NO_ROOM],
])('a template that %s counts as that, and not as an application', async (_, refusals, words) => {
  for (let i = 0; i < refusals; i++)
    jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'))
  const told: string[] = []
  const stop = listen('toast', ({ message }) => told.push(message))
  renderScreen(<MerchantClertApply data={{ code: 'M1' }} />)
  await act(async () => {})
  told.length = 0
  await act(async () => fireEvent.press(screen.getByText('保存为模板')))
  await act(async () => {})
  stop()
  expect(told).toEqual([words])
})
