/**
 * The libraries whose native half Jest lacks, for the table that opens every route as Android. Only libraries
 * are faked here, never a file of the client.
 */
import './fakeHost'
import type { ReactNode } from 'react'
import { Image, PermissionsAndroid } from 'react-native'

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
  return { createVideoPlayer, useVideoPlayer, setVideoCacheSizeAsync: async () => {}, VideoView: 'VideoView' }
})

jest.mock('../../app/core/native/contacts', () => ({
  contacts: { mayRead: async () => true, getAll: async () => [] },
}))

jest.mock('expo-audio', () => ({
  useAudioRecorder: () => ({}),
  RecordingPresets: {},
  createAudioPlayer: () => ({
    play() {},
    pause() {},
    seekTo() {},
    remove() {},
    release() {},
    addListener: () => mockSubscription,
  }),
}))

jest.mock('expo-media-library', () => ({ Asset: { create: async () => ({}) } }))

jest.mock('expo-intent-launcher', () => ({ ActivityAction: {}, startActivityAsync: async () => ({}) }))

jest.mock('expo-network', () => ({
  NetworkStateType: { WIFI: 'WIFI', CELLULAR: 'CELLULAR', NONE: 'NONE' },
  getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true }),
  addNetworkStateListener: () => mockSubscription,
}))

jest.mock('expo-location', () => {
  const allowed = async () => ({ granted: true, status: 'granted' })
  const position = async () => ({ coords: { longitude: 120.148, latitude: 30.259 } })
  return {
    PermissionStatus: { UNDETERMINED: 'undetermined' },
    getForegroundPermissionsAsync: allowed,
    requestForegroundPermissionsAsync: allowed,
    getLastKnownPositionAsync: position,
    getCurrentPositionAsync: position,
  }
})

jest.spyOn(Image, 'getSize').mockImplementation(async (_uri, onSize) => onSize?.(750, 750))

jest
  .spyOn(PermissionsAndroid, 'requestMultiple')
  .mockImplementation(async names => Object.fromEntries(names.map(name => [name, 'granted'])) as any)
jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('granted')
jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(true)

/** Views know where they stand, so that menus open beside them. */
const { measureInWindow } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods').default
measureInWindow.mockImplementation((tell: (...place: number[]) => void) => tell(20, 300, 100, 40))
