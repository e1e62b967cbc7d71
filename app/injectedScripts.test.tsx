import { act, render, screen } from '@testing-library/react-native'
import { parse } from 'acorn'
import { PlaceMap } from './component/places/PlaceMap'
import MineLearningHtml from './component/web/MineLearningHtml'
import { renderScreen } from './core/hooks/renderScreen'
import { PictureCode } from './share/scan/PictureCode'

/** All that the client has run in its web views. */
const mockScripts: string[] = []
jest.mock('react-native-webview', () => ({
  WebView: ({ ref, ...props }: any) => {
    ref.current = { injectJavaScript: (script: string) => mockScripts.push(script) }
    const inside = (props.source.html ?? '').matchAll(/<script>(.*?)<\/script>/gs)
    mockScripts.push(props.injectedJavaScriptBeforeContentLoaded, props.injectedJavaScript)
    for (const [, script] of inside) mockScripts.push(script)
    return require('react').createElement('WebView', { testID: 'page', ...props })
  },
}))

jest.mock('./core/native/readCode', () => ({ readCode: () => Promise.reject(new Error('no Google Play')) }))
jest.mock('./core/native/editPicture', () => ({ editPicture: async (uri: string) => ({ uri }) }))
jest.mock('./core/native/files', () => ({ files: { read: async () => 'AAAA' } }))

const tell = (data: string) =>
  act(async () => screen.getByTestId('page').props.onMessage({ nativeEvent: { data, url: 'about:blank' } }))

/**
 * Nothing translates these scripts for the phone. A phone without Google Play keeps the web view that it came with:
 * that of Android 7, the oldest that React Native runs on, is Chrome 51, which knows the syntax of 2015.
 */
const check = () => {
  for (const script of mockScripts) parse(script, { ecmaVersion: 2015 })
  return mockScripts.splice(0).length
}

test('the map runs in the oldest web view', async () => {
  const place = { longitude: 120, latitude: 30 }
  render(<PlaceMap center={place} zoom={15} marker={{ ...place, title: '云集大厦' }} gestures />)
  await act(async () => undefined)
  await tell('{"ready":true}')
  expect(check()).toBeGreaterThan(4)
})

test('what the client adds to an article runs in the oldest web view', () => {
  renderScreen(<MineLearningHtml content={{ url: 'https://garden.example/1' }} />)
  expect(check()).toBeGreaterThan(1)
})

test('what reads the code in a picture runs in the oldest web view', async () => {
  const onRead = jest.fn()
  render(<PictureCode uri="file:///code.jpg" onRead={onRead} />)
  await act(async () => undefined)
  expect(check()).toBeGreaterThan(3)
  await tell('{"text":"690"}')
  await tell('{"text":""}')
  await tell('{"failed":true}')
  expect(onRead.mock.calls).toEqual([[{ data: '690', type: 'QR_CODE' }], [null], [undefined]])
})
