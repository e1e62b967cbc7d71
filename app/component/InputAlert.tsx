import { Component } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { AppText } from './AppText'
import { AppTextInput } from './AppTextInput'
import { DialogCard } from './DialogCard'
import { InputPopup } from './InputPopup'
import { w1 } from './screenScale'
import { colors } from './theme'

interface Props {
  title?: string
  placeholder?: string
  /** Receives the text as typed. */
  onPressSure?: (text: string) => void
  maxLength?: number
  bShowMaxLength?: boolean
}

/** Asks for one line of text. Its holder opens it with `showInput`. */
export class InputAlert extends Component<Props, { showAlert: boolean; inputText: string }> {
  state = { showAlert: false, inputText: '' }

  /** Sets the field, and opens the dialog or closes an open one. */
  showInput = (text = '') => {
    this.setState(({ showAlert }) => ({ inputText: text, showAlert: !showAlert }))
  }

  private hide = () => this.setState({ showAlert: false })

  private sure = () => {
    this.hide()
    this.props.onPressSure?.(this.state.inputText)
  }

  render() {
    const { title = '标题', placeholder = '请输入', maxLength = 100, bShowMaxLength = false } = this.props
    const { showAlert, inputText } = this.state
    return (
      <InputPopup visible={showAlert} onClose={this.hide} backgroundColor="#8F8F8F70">
        <DialogCard
          title={title}
          buttons={[
            { label: '取消', onPress: () => this.showInput() },
            { label: '确定', onPress: this.sure },
          ]}
        >
          <View style={styles.box}>
            <AppTextInput
              autoFocus
              value={inputText}
              placeholder={placeholder}
              maxLength={maxLength}
              onChangeText={text => this.setState({ inputText: text })}
              onSubmitEditing={Keyboard.dismiss}
              style={styles.input}
            />
            {bShowMaxLength && (
              <AppText style={styles.count}>
                {inputText.length}/{maxLength}
              </AppText>
            )}
          </View>
        </DialogCard>
      </InputPopup>
    )
  }
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(10),
    borderWidth: 1,
    borderRadius: 6,
    borderColor: colors.line,
  },
  input: { flex: 1, minWidth: 0, height: w1(42), fontSize: 16, color: colors.text },
  count: { marginLeft: w1(8), fontSize: 12, color: colors.hint },
})
