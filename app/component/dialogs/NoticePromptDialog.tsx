import Bell from 'lucide-react-native/icons/bell-ring'
import { Component } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { DialogCard } from './DialogCard'
import { ModalPopup } from './ModalPopup'

interface Prompt {
  showAlert: boolean
  title?: string
  content?: string
  sureText?: string
  cancelText?: string
  fontSize?: number
}

/** A question under a bell, which its holder opens through a ref. */
export class NoticePromptDialog extends Component<{ onPressSure?: () => void }, { prompt: Prompt }> {
  state: { prompt: Prompt } = { prompt: { showAlert: false } }

  openAlert(prompt: Prompt): void {
    this.setState({ prompt })
  }

  private close = () => this.openAlert({ showAlert: false })

  private confirm = () => {
    this.props.onPressSure?.()
    this.close()
  }

  render() {
    const { showAlert, title, content, sureText, cancelText, fontSize } = this.state.prompt
    const buttons = [
      { label: cancelText || '忽略', onPress: this.close },
      { label: sureText || '确定', onPress: this.confirm },
    ]
    return (
      <ModalPopup visible={showAlert} onClose={this.close} backgroundColor={colors.mask}>
        <View style={styles.bell}>
          <Bell size={w1(24)} color={colors.onMain} />
        </View>
        <DialogCard title={title || '温馨提示'} buttons={buttons}>
          <AppText style={[styles.content, { fontSize: fontSize || 15 }]}>{content}</AppText>
        </DialogCard>
      </ModalPopup>
    )
  }
}

const styles = StyleSheet.create({
  bell: {
    zIndex: 1,
    marginBottom: -w1(18),
    padding: w1(12),
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  content: { ...type.label, textAlign: 'center', color: colors.text },
})
