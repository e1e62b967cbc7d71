import { Component, type ReactNode } from 'react'
import { d } from '../../core/state'
import { AppText } from '../text/AppText'

interface Props {
  /** Buttons with the same key share one countdown. */
  counterKey?: string
  /** Stands before the seconds. */
  tips?: string
  /** Shown while nothing counts. */
  children?: ReactNode
}

/** Stands in for a send-code button until it may be pressed again. */
export class CountdownButton extends Component<Props, { counter: number }> {
  state = { counter: d.actionCounter[this.key()] || 0 }
  private ticker?: ReturnType<typeof setInterval>

  private key() {
    return this.props.counterKey ?? 'counter'
  }

  componentDidMount() {
    this.ticker = setInterval(this.tick, 1000)
  }

  /** Drops the seconds of every key. */
  componentWillUnmount() {
    clearInterval(this.ticker)
    d.actionCounter = {}
  }

  private tick = () => {
    if (this.state.counter <= 0) return
    const counter = this.state.counter - 1
    d.actionCounter = { ...d.actionCounter, [this.key()]: counter }
    this.setState({ counter })
  }

  /** Counts down from `seconds`; 0 shows the children again, less than 0 the tips alone. */
  reset(seconds: number) {
    this.setState({ counter: seconds })
  }

  render() {
    const { tips = '重新获取', children } = this.props
    const { counter } = this.state
    if (counter === 0) return children
    if (!tips) return <AppText>{counter}</AppText>
    return <AppText>{counter > 0 ? `${tips}(${counter})` : tips}</AppText>
  }
}
