import { Component } from 'react'
import type { DialogButton } from '../../core/dialog'
import { colors } from '../theme'
import { DialogCard, DialogText } from './DialogCard'
import { ModalPopup } from './ModalPopup'

type Step = (() => void) | null

interface Texts {
  title?: string
  content?: string
  /** Label of the left button, which runs `nCallback`. */
  pContent?: string
  /** Label of the right button, which runs `pCallback`. */
  nContent?: string
  pCallback?: Step
  nCallback?: Step
}

interface Props extends Texts {
  /** A second line. */
  subContent?: string
  closeCallback?: () => void
}

interface State extends Texts {
  tipShow: boolean
  subRedContent: string
}

/** A notice with a coloured title. Its holder opens it with `show`. */
export class TipDialog extends Component<Props, State> {
  state: State = {
    tipShow: false,
    subRedContent: '',
    title: this.props.title ?? '提示',
    content: this.props.content ?? '提示',
    pContent: this.props.pContent,
    nContent: this.props.nContent,
    pCallback: this.props.pCallback,
    nCallback: this.props.nCallback,
  }
  /** Known at once, before the state is: a second tap in the same moment finds the notice closed. */
  private open = false

  /** Mind the pairs: the left button takes `pContent` and `nCallback`, the right one `nContent` and `pCallback`. */
  show(
    title: string,
    content: string,
    pContent: string,
    nContent: string,
    pCallback?: Step,
    nCallback?: Step,
  ) {
    this.open = true
    this.setState({ tipShow: true, title, content, pContent, nContent, pCallback, nCallback })
  }

  close = () => this.leave(this.props.closeCallback)

  /** A red line, kept for later showings. */
  subRedContent(text: string) {
    this.setState({ subRedContent: text })
  }

  /** Hides first, so that the step may show the next notice here. */
  private leave(then?: Step) {
    if (!this.open) return
    this.open = false
    this.setState({ tipShow: false })
    then?.()
  }

  render() {
    const { tipShow, title, content, subRedContent, pContent, nContent, pCallback, nCallback } = this.state
    const { subContent } = this.props
    const left: DialogButton = {
      label: pContent ?? '',
      color: colors.hint,
      onPress: () => this.leave(nCallback),
    }
    const right: DialogButton = {
      label: nContent ?? '',
      onPress: pCallback && (() => this.leave(pCallback)),
    }
    return (
      <ModalPopup visible={tipShow} backgroundColor="#40404030">
        <DialogCard banner title={title} buttons={nCallback ? [left, right] : [right]} onClose={this.close}>
          <DialogText>{content ?? ''}</DialogText>
          {Boolean(subContent) && <DialogText color={colors.main}>{subContent!}</DialogText>}
          {Boolean(subRedContent) && <DialogText color={colors.danger}>{subRedContent}</DialogText>}
        </DialogCard>
      </ModalPopup>
    )
  }
}
