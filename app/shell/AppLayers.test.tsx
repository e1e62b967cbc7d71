import { act, render, screen } from '@testing-library/react-native'
import { AppText } from '../component/text/AppText'
import { ask } from '../core/dialog'
import { emit } from '../core/events'
import { AppLayers } from './AppLayers'

jest.mock('./AppContainer', () => ({ AppContainer: () => null }))
jest.mock('../layers', () => {
  const { useState } = require('react')
  const { useListen } = require('../core/hooks/lifetime')
  return {
    layers: [
      function Notices() {
        const [notice, setNotice] = useState({ text: '' })
        useListen('noticeAll', setNotice)
        const { AppText } = require('../component/text/AppText')
        return <AppText>{notice.text.trim()}</AppText>
      },
    ],
  }
})

test('a notice or a dialog that cannot be drawn disappears, and the next one shows', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  render(
    <>
      <AppText>首页</AppText>
      <AppLayers />
    </>,
  )
  const notify = (text: unknown) => act(async () => emit('noticeAll', { text } as never))
  const now = jest.spyOn(Date, 'now')
  for (let day = 1; day < 10; day++) {
    now.mockReturnValue(day * 86_400_000)
    await notify(null)
  }
  now.mockRestore()
  await notify('停机维护')
  screen.getByText('停机维护')

  await act(async () => {
    ask({ title: '坏的', buttons: null as never })
    ask({ title: '好的', buttons: [{ label: '确定' }] })
  })
  screen.getByText('好的')
  screen.getByText('首页')
})
