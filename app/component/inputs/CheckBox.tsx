import { Component, type ReactNode } from 'react'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { SelectedMark } from './SelectedMark'

interface Props {
  /** Checked when it is created. */
  bIsSelectDefault?: boolean
  width?: number
  /** Around the picture, inside the touchable area. */
  padding?: number
  /** Stands in place of the pictures, in both states. */
  view?: ReactNode
  onSetStateFunc?: () => void
}

/** Keeps its own state; a holder reads it with `getCurSelectStatus`. */
export class CheckBox extends Component<Props, { selected: boolean }> {
  state = { selected: this.props.bIsSelectDefault ?? true }

  /** Changes the state as a tap does. */
  setSelectStatus = () => {
    this.setState(
      ({ selected }) => ({ selected: !selected }),
      () => this.props.onSetStateFunc?.(),
    )
  }

  getCurSelectStatus = (): boolean => this.state.selected

  render() {
    const { width = w1(16), padding = 0, view } = this.props
    const { selected } = this.state
    return (
      <Press
        onPress={this.setSelectStatus}
        guard={0}
        accessibilityRole="checkbox"
        accessibilityState={{ checked: selected }}
        aria-checked={selected}
        hitSlop={w1(10)}
        style={{ padding }}
      >
        {view ?? <SelectedMark size={width} selected={selected} />}
      </Press>
    )
  }
}
