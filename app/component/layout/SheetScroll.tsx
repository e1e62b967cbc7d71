import { Keyboard, Pressable, ScrollView, type ScrollViewProps } from 'react-native'

/**
 * The scroll view of dialogs and sheets. They catch taps, and on Android whatever has caught a touch keeps it from
 * the scroll views inside of it. So the content catches the touch first.
 */
export function SheetScroll({ contentContainerStyle, children, ...rest }: ScrollViewProps) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" {...rest}>
      <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={contentContainerStyle}>
        {children}
      </Pressable>
    </ScrollView>
  )
}
