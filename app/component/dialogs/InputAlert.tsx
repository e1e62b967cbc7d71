import { Component } from 'react'
import { DialogCard } from './DialogCard'
import { DialogField } from './DialogField'
import { InputPopup } from './InputPopup'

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
          <DialogField
            value={inputText}
            placeholder={placeholder}
            maxLength={maxLength}
            counted={bShowMaxLength}
            onChangeText={text => this.setState({ inputText: text })}
          />
        </DialogCard>
      </InputPopup>
    )
  }
}
