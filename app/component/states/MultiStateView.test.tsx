import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useUnmount } from '../../core/hooks/lifetime'
import { AppText } from '../text/AppText'
import { MultiStateView } from './MultiStateView'
import type { PageState } from './multiStateConfig'

function Payment({ gone }: { gone: () => void }) {
  useUnmount(gone)
  return <AppText>付款中</AppText>
}

test('a reload, or a failure over the content, keeps the content mounted', () => {
  const gone = jest.fn()
  const page = (status: string) => (
    <MultiStateView
      status={status as PageState}
      renderErrorWithContent
      renderContentView={() => <Payment gone={gone} />}
    />
  )
  render(page('content'))
  screen.rerender(page('loading'))
  screen.getByText('加载中...')
  screen.rerender(page('error'))
  screen.getByText('数据加载错误!')
  screen.rerender(page('a state of its own'))
  screen.getByText('付款中')
  expect(gone).not.toHaveBeenCalled()
})

test('an empty page offers its button, and a failed one 重新加载, which says that it waits', async () => {
  let answer = () => {}
  const reload = jest.fn(() => new Promise<void>(done => (answer = done)))
  const page = (status: PageState) => (
    <MultiStateView status={status} emptyBtnText="刷新" onEmptyPress={reload} onErrorPress={reload} />
  )
  render(page('empty'))
  fireEvent.press(screen.getByText('刷新'))
  screen.rerender(page('error'))
  fireEvent.press(screen.getByText('重新加载'))
  expect(reload).toHaveBeenCalledTimes(2)
  screen.getByText('加载中...')
  await act(async () => answer())
  screen.getByText('重新加载')
})
