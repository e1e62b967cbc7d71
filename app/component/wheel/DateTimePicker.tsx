import { Component, type ReactNode } from 'react'
import { format, simpleDay } from '../../core/utils/dates'
import { Press } from '../buttons/Press'
import { AppText } from '../text/AppText'
import { capDay, dateColumns, dateOf, dateTexts } from './dateWheels'
import { WheelPicker } from './WheelPicker'

interface Props {
  /** Shown and preselected; the present when it is no date. */
  time?: Date | null
  /** The shown text, and with it the wheels. */
  format?: string
  /** Leaves the year out of the shown text. */
  simple?: boolean
  color?: string
  fontSize?: number
  /** Shown in place of the date until the wheels have been opened. */
  initText?: string
  titleText?: string
  onSelect?: (date: Date) => void
  /** The wheels turn back to it from later dates. */
  latest?: Date
  /** Called when the wheels open. */
  touchCallback?: () => void
  /** Stands in place of the date. */
  children?: ReactNode
}

interface State {
  isPress: boolean
  open: boolean
}

/** A date as a text that opens wheels to change it. */
export class DateTimePicker extends Component<Props, State> {
  state: State = { isPress: false, open: false }

  onPress = () => {
    this.props.touchCallback?.()
    this.setState({ isPress: true, open: true })
  }

  /** Closes the wheels, before another sheet opens. */
  hidePick = () => this.setState({ isPress: false, open: false })

  /** Lets `initText` show again. */
  clearTouch = () => this.setState({ isPress: false })

  private close = () => this.setState({ open: false })

  private confirm = (texts: string[]) => {
    this.close()
    this.props.onSelect?.(dateOf(texts))
  }

  private time() {
    const { time } = this.props
    return time instanceof Date && !Number.isNaN(time.getTime()) ? time : new Date()
  }

  private correct = (texts: readonly string[]) => {
    const { latest, format: pattern = 'YYYY-MM-DD' } = this.props
    const chosen = capDay(texts)
    return latest && dateOf(chosen) > latest ? dateTexts(latest, pattern) : chosen
  }

  private text() {
    const { format: pattern = 'YYYY-MM-DD', initText, simple } = this.props
    if (initText && !this.state.isPress) return initText
    const text = format(this.time(), pattern)
    return simple ? simpleDay(text) : text
  }

  render() {
    const { format: pattern = 'YYYY-MM-DD', color = '#9574fb', fontSize = 16, titleText } = this.props
    return (
      <>
        <Press onPress={this.onPress} guard={2000}>
          {this.props.children ?? <AppText style={{ color, fontSize }}>{this.text()}</AppText>}
        </Press>
        {this.state.open && (
          <WheelPicker
            visible
            title={titleText}
            columns={dateColumns(pattern)}
            chosen={dateTexts(this.time(), pattern)}
            correct={this.correct}
            onConfirm={this.confirm}
            onCancel={this.close}
          />
        )}
      </>
    )
  }
}
