import { Keyboard, Pressable, StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'

interface Props {
  visible: boolean
  value: string
  onChangeText: (text: string) => void
  onClose: () => void
  onSubmit: () => void
}

/** Takes the code with which virtual goods are handed over. */
export function ExpressInput(props: Props) {
  const { visible, value, onChangeText, onClose, onSubmit } = props
  return (
    <ModalPopup visible={visible} onClose={onClose} backgroundColor={colors.mask}>
      <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.panel}>
        <AppTextInput
          autoFocus
          value={value}
          onChangeText={onChangeText}
          placeholder="请输入串码"
          keyboardType="number-pad"
          style={styles.input}
        />
        <BigButton label="确定" type="large" onPress={onSubmit} />
      </Pressable>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  panel: {
    width: w1(280),
    padding: w1(20),
    paddingBottom: w1(4),
    alignItems: 'center',
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  input: {
    alignSelf: 'stretch',
    height: w1(44),
    paddingHorizontal: w1(12),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
