import { type ReactNode, type Ref, useState } from 'react'
import { Pressable, type PressableProps, type StyleProp, View, type ViewStyle } from 'react-native'
import { useLatest } from '../../core/hooks/useLatest'
import { keyboard } from '../../core/native/keyboard'
import { noteEvent, onceDrawn, press, pressWindow, workWatch } from '../../core/pressGuard'
import { isUploading, UPLOADING } from '../../core/runningUploads'
import { toast } from '../../core/toast'

/** What every control takes. The type of `data` is that of `onPress`'s argument. */
export type PressContract<Data> = {
  /** A guest is led to the login instead. */
  onPressLogin?: boolean
} & (
  | { onPress?: (() => void) | null; data?: undefined }
  /** Handed to `onPress`, so that the rows of a list can share one handler. */
  | { onPress?: ((data: Data) => void) | null; data: Data }
)

export type PressProps<Data> = PressContract<Data> &
  Omit<PressableProps, 'onPress' | 'style' | 'children'> & {
    style?: StyleProp<ViewStyle>
    /** Opacity while pressed. */
    activeOpacity?: number
    /** Milliseconds in which further taps are ignored. */
    guard?: number
    /** A `rowWindow`, in which taps on the other rows are ignored, too. */
    rows?: () => boolean
    /**
     * For what must not be sent twice: ignores taps while the promise that `onPress` has answered waits for the
     * platform. While a picture of the form is on its way, a tap only tells the user to wait.
     */
    once?: boolean
    /**
     * For what depends on typed or chosen values: the last of them counts too when the phone is busy. Never in the rows
     * of a list, where the button may belong to another record by then.
     */
    readsForm?: boolean
    /** Works during an upload too, as the buttons of a question do. */
    duringUpload?: boolean
    /** The user types on: the field keeps the focus, and the keyboard stays open. */
    keepsKeyboard?: boolean
    ref?: Ref<View>
    children?: ReactNode
  }

/**
 * The pressable under every control of the client. Without a handler it is a plain box, also for screen readers: a
 * control that only rests takes `disabled`.
 */
export function Press<Data>({
  onPress,
  onPressLogin = false,
  data,
  style,
  activeOpacity = 0.7,
  guard = 1000,
  rows,
  once = false,
  readsForm = false,
  duringUpload = false,
  keepsKeyboard = false,
  children,
  ...rest
}: PressProps<Data>) {
  const [free] = useState(() => pressWindow(guard))
  const [work] = useState(workWatch)
  const tap = () => {
    if (!onPress || (once && work.isWaiting()) || (rows && !rows()) || !free()) return
    if (once && !duringUpload && isUploading()) return toast(UPLOADING)
    const begin = () => press(onPress, data, onPressLogin, keepsKeyboard)
    if (once) work.run(begin)
    else begin()
  }
  const latestTap = useLatest(tap)
  if (!onPress && !rest.onLongPress) {
    return (
      <View testID={rest.testID} style={style}>
        {children}
      </View>
    )
  }
  return (
    <Pressable
      accessibilityRole="button"
      {...(keepsKeyboard && keyboard.keepsFocus)}
      // The touch and its end come in one task only when the phone is busy.
      {...(readsForm && { onPressIn: noteEvent })}
      {...rest}
      onPress={readsForm ? () => onceDrawn(() => latestTap.current()) : tap}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {children}
    </Pressable>
  )
}
