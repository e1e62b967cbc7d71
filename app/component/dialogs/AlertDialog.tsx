import { Component } from 'react'
import { ask } from '../../core/dialog'

interface Options {
  title?: string
  description?: string
  /** A second line. */
  subDescription?: string
  sureText?: string
  sureTextColor?: string
  onPressSure?: (() => void) | null
  cancelText?: string
  cancelTextColor?: string
  onPressCancel?: (() => void) | null
  bShowCancel?: boolean
  /** A tap beside the dialog closes it. */
  blankSpaceCanClose?: boolean
}

interface Props extends Options {
  /** Open from the start. */
  bShowDefault?: boolean
  /** Colour of the layer behind the dialog. */
  backgroundColor?: string
}

/** The dialog that a screen places once and opens with `show`. What it is given there wins for that showing. */
export class AlertDialog extends Component<Props> {
  private close?: () => boolean

  componentDidMount() {
    if (this.props.bShowDefault) this.show({})
  }

  componentWillUnmount() {
    this.close?.()
  }

  /** Without options it closes an open dialog. */
  show(options?: Options): void {
    const wasOpen = this.close?.()
    if (wasOpen && !options) return

    const all = { ...this.props, ...options }
    const { sureText = '确定', cancelText = '取消', bShowCancel = true, blankSpaceCanClose = true } = all
    const cancel = { label: cancelText, color: all.cancelTextColor, onPress: all.onPressCancel }
    const sure = { label: sureText, color: all.sureTextColor, onPress: all.onPressSure }
    this.close = ask({
      title: all.title,
      description: all.description,
      subDescription: all.subDescription,
      buttons: bShowCancel ? [cancel, sure] : [sure],
      onDismiss: blankSpaceCanClose ? () => {} : undefined,
      backdrop: all.backgroundColor,
    })
  }

  render() {
    return null
  }
}
