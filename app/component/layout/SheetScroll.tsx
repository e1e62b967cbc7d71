import { Keyboard, ScrollView, type ScrollViewProps, View } from 'react-native'

const always = () => true

/**
 * The scroll view of dialogs and sheets. They catch taps, and on Android whatever has caught a touch keeps it from
 * the scroll views inside of it. So the content catches the touch first.
 */
export function SheetScroll({ contentContainerStyle, children, ...rest }: ScrollViewProps) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" {...rest}>
      <View
        style={contentContainerStyle}
        onStartShouldSetResponder={always}
        onResponderRelease={Keyboard.dismiss}
      >
        {children}
      </View>
    </ScrollView>
  )
}
