import { Component, type ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { listen } from '../../core/events'
import { colors } from '../theme'
import { type CardButton, DialogCard, DialogText } from './DialogCard'
import { ModalMask } from './ModalMask'

interface Props {
  /** "default" has one button, "double" two, any other word none. */
  type?: string
  title?: string
  content?: string
  /** An extra line in the main colour. */
  hightLightContent?: string
  /** Draws the content in place of title and texts. */
  customContent?: () => ReactNode
  detaultOnpress?: () => void
  handleCancel?: () => void
  handleConfirm?: () => void
  defaultBtnStyles?: StyleProp<ViewStyle>
  cancelBtnStyles?: StyleProp<ViewStyle>
  confirmBtnStyles?: StyleProp<ViewStyle>
}

/** Tells of a poor network whenever `isWeaknet` is sent. */
export class WeakNetworkAlert extends Component<Props, { isShow: boolean }> {
  state = { isShow: false }
  private stop?: () => void

  componentDidMount() {
    this.stop = listen('isWeaknet', () => this.setState({ isShow: true }))
  }

  componentWillUnmount() {
    this.stop?.()
  }

  /** For the owner of a dialog with two buttons, which stays open until then. */
  hide = () => this.setState({ isShow: false })

  private buttons(): CardButton[] {
    const { type = 'default', detaultOnpress, handleCancel, handleConfirm, ...styles } = this.props
    const known = () => {
      detaultOnpress?.()
      this.hide()
    }
    if (type === 'default') return [{ label: '我知道了', onPress: known, style: styles.defaultBtnStyles }]
    if (type !== 'double') return []
    return [
      { label: '取消', onPress: handleCancel, style: styles.cancelBtnStyles },
      { label: '确定', onPress: handleConfirm, style: styles.confirmBtnStyles },
    ]
  }

  render() {
    const {
      title = '注意',
      content = '当前网络有点差，一会再试哦',
      hightLightContent,
      customContent,
    } = this.props
    return (
      <ModalMask isShow={this.state.isShow}>
        <DialogCard title={customContent ? undefined : title} buttons={this.buttons()}>
          {customContent ? (
            customContent()
          ) : (
            <>
              <DialogText>{content}</DialogText>
              {Boolean(hightLightContent) && (
                <DialogText color={colors.main}>{hightLightContent!}</DialogText>
              )}
            </>
          )}
        </DialogCard>
      </ModalMask>
    )
  }
}
