import Search from 'lucide-react-native/icons/search'
import type { ReactNode, Ref } from 'react'
import { StyleSheet, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native'
import { AppTextInput, type AppTextInputHandle } from '../inputs/AppTextInput'
import { w1 } from '../screenScale'
import { colors } from '../theme'

interface Props
  extends Pick<TextInputProps, 'value' | 'onChangeText' | 'placeholder' | 'autoFocus' | 'onFocus'> {
  /** Called with the trimmed text by the keyboard's search key. */
  onSearch?: (text: string) => void
  backgroundColor?: string
  /** A view at the end of the field. */
  end?: ReactNode
  style?: ViewStyle
  inputStyle?: TextStyle
  ref?: Ref<AppTextInputHandle>
}

/** The rounded field under all search bars. */
export function SearchField({
  onSearch,
  backgroundColor = colors.sunken,
  end,
  style,
  inputStyle,
  ref,
  ...input
}: Props) {
  return (
    <View style={[styles.field, { backgroundColor }, style]}>
      <Search size={16} color={colors.hint} />
      <AppTextInput
        {...input}
        ref={ref}
        returnKeyType="search"
        allowFontScaling={false}
        onSubmitEditing={({ nativeEvent }) => onSearch?.(nativeEvent.text.trim())}
        style={[styles.input, inputStyle]}
      />
      {end}
    </View>
  )
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    paddingHorizontal: w1(10),
    borderRadius: 18,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingHorizontal: w1(16),
    fontSize: 14,
    color: colors.title,
  },
})
