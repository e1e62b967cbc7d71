import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { succeeded } from '../../core/answer'
import { httpClient } from '../../core/httpClient'
import { wechat } from '../../core/native/wechat'
import { showPictures } from '../media/showPictures'
import { SharePanel, type SharePanelHandle } from './SharePanel'

jest.mock('../../core/native/capture', () => ({ capture: async () => 'file:///cover.png' }))

const goods = { fileJson: '{"illustration":["a/b.png"]}' }

test.each([
  ['is open', true, 1],
  ['was closed', false, 0],
])('once the cover has loaded, goods are shared if the panel %s', async (_, isShow, times) => {
  for (const call of ['get', 'post'] as const)
    jest.spyOn(httpClient, call).mockResolvedValue(succeeded('batch', '', ''))
  jest.spyOn(wechat, 'isWXAppInstalled').mockResolvedValue(true)
  const send = jest.spyOn(wechat, 'shareToSession').mockResolvedValue({ errCode: 0 })
  send.mockClear()
  const panel = createRef<SharePanelHandle>()
  render(<SharePanel ref={panel} isShow type="shopProduct" data={goods} />)
  const sharing = panel.current!.mainHandle('Friend')
  await act(() => new Promise(setImmediate))
  screen.rerender(<SharePanel ref={panel} isShow={isShow} type="shopProduct" data={goods} />)
  if (isShow) await showPictures()
  await act(() => sharing)
  expect(send).toHaveBeenCalledTimes(times)
})

test('whoever closes the panel while the platform prepares the share is not sent to WeChat', async () => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded('', '', ''))
  let answer = () => {}
  const saving = new Promise<void>(done => {
    answer = done
  })
  jest.spyOn(httpClient, 'post').mockImplementation(async () => {
    await saving
    return succeeded('batch', '', '')
  })
  const send = jest.spyOn(wechat, 'shareToTimeline').mockResolvedValue({ errCode: 0 })
  const panel = createRef<SharePanelHandle>()
  render(<SharePanel ref={panel} isShow type="shopProduct" data={goods} />)
  const sharing = panel.current!.mainHandle('PYQ')
  await act(() => new Promise(setImmediate))
  screen.rerender(<SharePanel ref={panel} isShow={false} type="shopProduct" data={goods} />)
  answer()
  await act(() => sharing)
  expect(send).not.toHaveBeenCalled()
})
