import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { listen } from '../../core/events'
import { counted } from '../../core/openRequests'
import { rowWindow } from '../../core/pressGuard'
import { startOpening } from '../../core/routing/startOpening'
import { startUpload } from '../../core/runningUploads'
import { d } from '../../core/state'
import type { NavView } from '../../core/types/navigation'
import { DialogCard } from '../dialogs/DialogCard'
import { ListCell } from '../lists/ListCell'
import { AppText } from '../text/AppText'
import { BigButton } from './BigButton'
import { Press } from './Press'
import { TextButton } from './TextButton'

let now = 0
beforeEach(() => jest.spyOn(Date, 'now').mockImplementation(() => now))
afterEach(() => jest.restoreAllMocks())

test('a second tap soon after the first is dropped, even when the first one redrew the form', () => {
  const send = jest.fn()
  const form = (state: string) => (
    <Press onPress={() => send(state)}>
      <AppText>提交</AppText>
    </Press>
  )
  render(form('typed'))
  fireEvent.press(screen.getByText('提交'))
  screen.rerender(form('sending'))
  now += 500
  fireEvent.press(screen.getByText('提交'))
  expect(send).toHaveBeenCalledTimes(1)
  now += 700
  fireEvent.press(screen.getByText('提交'))
  expect(send).toHaveBeenCalledTimes(2)
})

test('the second half of a double tap decides on no other row, and the next tap does', () => {
  const decide = jest.fn()
  const rows = rowWindow()
  render(
    <>
      <Press rows={rows} data="苹果" onPress={decide} accessibilityLabel="苹果" />
      <Press rows={rows} data="香蕉" onPress={decide} accessibilityLabel="香蕉" />
    </>,
  )
  const tap = (name: string) => fireEvent.press(screen.getByLabelText(name))
  now += 5000
  tap('苹果')
  now += 300
  tap('香蕉')
  expect(decide.mock.calls).toEqual([['苹果']])
  now += 200
  tap('香蕉')
  expect(decide.mock.calls).toEqual([['苹果'], ['香蕉']])
})

test('what still waits for the platform is not sent again, but a form that was left and opened anew is', async () => {
  const answers: (() => void)[] = []
  const send = jest.fn(() => counted(new Promise<void>(done => answers.push(done))))
  render(<BigButton label="创建" onPress={send} />)
  const tap = (times: number) => {
    now += 5000
    fireEvent.press(screen.getByText('创建'))
    expect(send).toHaveBeenCalledTimes(times)
  }
  tap(1)
  tap(1)
  await act(async () => answers[0]())
  tap(2)
  d.scenes = [...d.scenes]
  tap(3)
  await act(async () => answers.forEach(answer => void answer()))
})

test('what the back key has taken back can be opened again at once, and what is being sent cannot be sent again', () => {
  const wait = () => counted(new Promise<void>(() => {}))
  const send = jest.fn(wait)
  const open = jest.fn(() => {
    startOpening('renewal')
    return wait()
  })
  render(
    <>
      <BigButton label="续费" onPress={open} />
      <BigButton label="保存" onPress={send} />
    </>,
  )
  const tapBoth = () => {
    now += 5000
    for (const label of ['保存', '续费']) fireEvent.press(screen.getByText(label))
    return [send, open].map(({ mock }) => mock.calls.length)
  }
  expect(tapBoth()).toEqual([1, 1])
  expect(tapBoth()).toEqual([1, 1])
  startOpening(null)
  expect(tapBoth()).toEqual([1, 2])
})

test('a form is sent with its pictures; meanwhile a question is answered, and what sends nothing works', () => {
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  const [send, open, leave] = [jest.fn(), jest.fn(), jest.fn()]
  const tap = (label: string) => {
    now += 5000
    fireEvent.press(screen.getByText(label))
  }
  render(
    <>
      <BigButton label="提交" onPress={send} />
      <TextButton label="充值" onPress={open} />
      <TextButton label="保存为模板" duringUpload={false} onPress={send} />
      <DialogCard buttons={[{ label: '离开', onPress: leave }]} />
    </>,
  )
  const endUpload = startUpload()
  for (const label of ['提交', '充值', '保存为模板', '离开']) tap(label)
  const wait = '资料上传中，请耐心等待！'
  expect([send, open, leave].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 1])
  expect(toasts).toEqual([wait, wait])
  endUpload()
  tap('提交')
  expect(send).toHaveBeenCalledTimes(1)
  stop()
})

test('a guest is led to the login where one is needed, and only there', () => {
  const requests: NavView[] = []
  const stop = listen('NavView', request => requests.push(request))
  d.user = null
  const open = jest.fn()
  const expand = jest.fn()
  render(<ListCell title="我的订单" arrowLabel="展开" onPress={open} onPressLogin onPressArrow={expand} />)
  fireEvent.press(screen.getByText('我的订单'))
  expect(open).not.toHaveBeenCalled()
  expect(requests).toEqual([{ func: 'navigate', name: 'Login' }])
  fireEvent.press(screen.getByText('展开'))
  expect(expand).toHaveBeenCalledTimes(1)
  stop()
})
