import type { ViewStyle } from 'react-native'

/** Lays a view of exchanged sides over its place, where the screen itself does not turn. */
export const onItsSide = (width: number, height: number): ViewStyle => ({
  position: 'absolute',
  left: (width - height) / 2,
  top: (height - width) / 2,
  transform: [{ rotate: '90deg' }],
})
