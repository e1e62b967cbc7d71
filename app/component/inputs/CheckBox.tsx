import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { SelectedMark } from './SelectedMark'

export interface CheckBoxHandle {
  /** Toggles the box, like a tap. */
  setSelectStatus(): void
  getCurSelectStatus(): boolean
}

interface Props {
  ref?: Ref<CheckBoxHandle>
  /** What it ticks, for screen readers. */
  label?: string
  /** The state when the component mounts. */
  bIsSelectDefault?: boolean
  width?: number
  /** Padding of the touchable area. */
  padding?: number
  /** Replaces the tick in both states. */
  view?: ReactNode
  onSetStateFunc?: () => void
}

/** A check box that keeps its own state. The parent reads it with `getCurSelectStatus`. */
export function CheckBox({
  ref,
  label,
  bIsSelectDefault = true,
  width = w1(16),
  padding = 0,
  view,
  onSetStateFunc,
}: Props) {
  const [isSelected, setSelected] = useState(bIsSelectDefault)
  /** A ref, because the parent reads it right after a tap, before the next render. */
  const selectedNow = useRef(bIsSelectDefault)

  const setSelectStatus = () => {
    selectedNow.current = !selectedNow.current
    setSelected(selectedNow.current)
    onSetStateFunc?.()
  }
  useImperativeHandle(ref, () => ({ setSelectStatus, getCurSelectStatus: () => selectedNow.current }))

  return (
    <Press
      onPress={setSelectStatus}
      guard={0}
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      accessibilityState={{ checked: isSelected }}
      aria-checked={isSelected}
      hitSlop={w1(10)}
      style={{ padding }}
    >
      {view ?? <SelectedMark size={width} selected={isSelected} />}
    </Press>
  )
}
