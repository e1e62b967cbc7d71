import { Component } from 'react'
import { ask, type DialogButton } from '../core/dialog'
import { colors } from './theme'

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
  private close?: () => void

  componentDidMount() {
    if (this.props.bShowDefault) this.show({})
  }

  componentWillUnmount() {
    this.close?.()
  }

  /** Without options it closes an open dialog. */
  show(options?: Options): void {
    const open = this.close
    open?.()
    this.close = undefined
    if (open && !options) return

    const {
      sureText = '确定',
      cancelText = '取消',
      bShowCancel = true,
      blankSpaceCanClose = true,
      ...rest
    } = {
      ...this.props,
      ...options,
    }
    const left = (then?: (() => void) | null) => () => {
      this.close = undefined
      then?.()
    }
    const cancel: DialogButton = {
      label: cancelText,
      color: rest.cancelTextColor,
      onPress: left(rest.onPressCancel),
    }
    const sure: DialogButton = { label: sureText, color: rest.sureTextColor, onPress: left(rest.onPressSure) }
    this.close = ask({
      title: rest.title,
      description: rest.description,
      subDescription: rest.subDescription,
      buttons: bShowCancel ? [cancel, sure] : [sure],
      onDismiss: blankSpaceCanClose ? left() : undefined,
      backdrop: rest.backgroundColor ?? colors.mask,
    })
  }

  render() {
    return null
  }
}
