import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { SelectedMark } from './SelectedMark'

export interface CheckBoxHandle {
  /** Changes the state as a tap does. */
  setSelectStatus(): void
  getCurSelectStatus(): boolean
}

interface Props {
  ref?: Ref<CheckBoxHandle>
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
export function CheckBox({
  ref,
  bIsSelectDefault = true,
  width = w1(16),
  padding = 0,
  view,
  onSetStateFunc,
}: Props) {
  const [isSelected, setSelected] = useState(bIsSelectDefault)
  /** Read by the holder in the moment of the tap, before the next render. */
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
      accessibilityState={{ checked: isSelected }}
      aria-checked={isSelected}
      hitSlop={w1(10)}
      style={{ padding }}
    >
      {view ?? <SelectedMark size={width} selected={isSelected} />}
    </Press>
  )
}
