import { act, fireEvent, screen } from '@testing-library/react-native'
import { Linking, StyleSheet } from 'react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import EsignHtmlContent from './EsignHtmlContent'

jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier: (mayStart: boolean) => mockAnswers.push(mayStart) },
}))
const mockAnswers: boolean[] = []
jest.mock('../../core/native/permissions', () => ({ permissions: { ask: async () => [] } }))

const PAGE = 'https://sign.example/contract'
const view = () =>
  screen.UNSAFE_root.findAll(
    ({ type, props }: any) => typeof type === 'string' && 'onLoadingStart' in props,
  )[0]
/** Tells the web view what Android reports of its page. */
const report = (event: string, more: object = {}) =>
  act(async () =>
    view().props[event]({
      nativeEvent: { url: PAGE, loading: false, ...more },
      persist: () => undefined,
      isDefaultPrevented: () => false,
    }),
  )

const isLoading = () => Boolean(screen.queryByText('正在跳转第三方签署'))
const open = async () => {
  renderScreen(<EsignHtmlContent source={PAGE} />)
  await report('onLoadingStart', { loading: true })
}

test('the signing page shows as loading while it loads, and not when it only changes its address', async () => {
  await open()
  expect(isLoading()).toBe(true)
  await report('onLoadingFinish')
  expect(isLoading()).toBe(false)
  await report('onLoadingStart', { url: `${PAGE}/step2` })
  expect(isLoading()).toBe(false)
  // A frame inside the page loads: Android reports its progress, but no end.
  await report('onLoadingStart', { url: `${PAGE}/step3`, loading: true })
  await report('onLoadingProgress', { progress: 1 })
  expect(isLoading()).toBe(false)
})

test('the signing page may open Alipay, where the signer proves his face', async () => {
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  await open()
  const url = 'alipays://platformapi/startapp?appId=20000067'
  await report('onShouldStartLoadWithRequest', { url, lockIdentifier: 1 })
  expect(opened).toHaveBeenCalledWith(url)
  expect(mockAnswers).toEqual([false])
})

test('a page without a network says so over the whole view, and loads again at a tap', async () => {
  await open()
  await report('onLoadingError', { code: -2 })
  const failed = view()
  const styles = []
  for (let node = screen.getByText('网页无法打开').parent; node; node = node.parent)
    styles.push(node.props.style)
  expect(styles).toContain(StyleSheet.absoluteFill)
  fireEvent.press(screen.getByLabelText('重新加载'))
  await act(async () => undefined)
  expect(view()).not.toBe(failed)
  expect(screen.queryByText('网页无法打开')).toBeNull()
})

test('a page whose process Android has stopped is loaded again, but not for ever if it crashes', async () => {
  await open()
  const views = new Set([view()])
  for (let time = 0; time < 9; time++) {
    await report('onRenderProcessGone', { didCrash: false })
    views.add(view())
  }
  expect(views.size).toBe(10)
  for (let time = 0; time < 9; time++) {
    await report('onRenderProcessGone', { didCrash: true })
    views.add(view())
  }
  expect(views.size).toBe(13)
})
