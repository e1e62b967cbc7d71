/**
 * The libraries whose native half Jest lacks, for the table that opens every route as Android. Only libraries
 * are faked here, never a file of the client.
 */
import type { ReactNode } from 'react'

const mockSubscription = { remove: () => {} }

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const sized = (height: number) => () => ({ x: 0, y: 0, width: 375, height })
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: sized(812),
    measureFirstChildLayout: sized(812),
    measureItemLayout: sized(100),
  }
})

jest.mock('react-native-webview', () => {
  const { Component, createElement } = require('react')
  class WebView extends Component {
    injectJavaScript() {}
    postMessage() {}
    render(): ReactNode {
      return createElement('WebView', this.props)
    }
  }
  return { WebView }
})

jest.mock('expo-video', () => {
  const createVideoPlayer = () => ({
    play() {},
    pause() {},
    replay() {},
    release() {},
    addListener: () => mockSubscription,
  })
  const useVideoPlayer = (_source: unknown, setUp?: (player: object) => void) =>
    require('react').useMemo(() => {
      const player = createVideoPlayer()
      setUp?.(player)
      return player
    }, [])
  return { createVideoPlayer, useVideoPlayer, VideoView: 'VideoView' }
})

jest.mock('expo-audio', () => ({
  createAudioPlayer: () => ({
    play() {},
    pause() {},
    seekTo() {},
    remove() {},
    addListener: () => mockSubscription,
  }),
}))

jest.mock('expo-media-library', () => ({ Asset: { create: async () => ({}) } }))

jest.mock('expo-network', () => ({
  NetworkStateType: { WIFI: 'WIFI', CELLULAR: 'CELLULAR', NONE: 'NONE' },
  getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true }),
  addNetworkStateListener: () => mockSubscription,
}))
