import type { ViewStyle } from 'react-native'

/** The style that turns a view by 90 degrees, where the phone's screen itself does not turn. Width and height are those of the place to cover. */
export const onItsSide = (width: number, height: number): ViewStyle => ({
  position: 'absolute',
  left: (width - height) / 2,
  top: (height - width) / 2,
  transform: [{ rotate: '90deg' }],
})
