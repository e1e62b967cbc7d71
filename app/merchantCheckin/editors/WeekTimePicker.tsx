import { useState } from 'react'
import { TextButton } from '../../component/buttons/TextButton'
import { WheelPicker } from '../../component/wheel/WheelPicker'

const WEEKDAYS = [...'一二三四五六日'].map(day => `星期${day}`)
const counted = (length: number, unit: string) => Array.from({ length }, (_, value) => value + unit)
const CLOCK = [counted(24, '时'), counted(60, '分')]

const linkColor = '#9574fb'

interface Props {
  /** 0 picks a time of day, 1 a weekday. */
  type?: 0 | 1
  /** The shown and preselected value; without one the wheels open at the present time, or at Monday. */
  initText?: string
  onSelect: (text: string) => void
  onOpen?: () => void
  color?: string
  fontSize?: number
}

/** A text that opens wheels for a weekday or a time such as "08:05". */
export function WeekTimePicker({
  type: isWeekday = 0,
  initText = '',
  onSelect,
  onOpen,
  color = linkColor,
  fontSize = 16,
}: Props) {
  const [visible, setVisible] = useState(false)
  const now = new Date()
  const [hour, minute] = initText ? initText.split(':').map(Number) : [now.getHours(), now.getMinutes()]
  const show = () => {
    onOpen?.()
    setVisible(true)
  }
  const confirm = (chosen: string[]) => {
    setVisible(false)
    onSelect(isWeekday ? chosen[0] : chosen.map(one => one.slice(0, -1).padStart(2, '0')).join(':'))
  }
  return (
    <>
      <TextButton label={initText} labelStyle={{ color, fontSize }} onPress={show} />
      <WheelPicker
        visible={visible}
        fontSize={20}
        columns={isWeekday ? [WEEKDAYS] : CLOCK}
        chosen={isWeekday ? [initText] : [`${hour}时`, `${minute}分`]}
        onConfirm={confirm}
        onCancel={() => setVisible(false)}
      />
    </>
  )
}
