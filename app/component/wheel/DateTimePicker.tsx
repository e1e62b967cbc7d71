import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { format, simpleDay } from '../../core/utils/dates'
import { Press } from '../buttons/Press'
import { AppText } from '../text/AppText'
import { capDay, dateColumns, dateOf, dateTexts } from './dateWheels'
import { WheelPicker } from './WheelPicker'

interface Props {
  ref?: Ref<DateTimePickerHandle>
  /** The shown and preselected date; now, if it is missing or invalid. */
  time?: Date | null
  /** Format of the shown text. It also decides which wheels there are. */
  format?: string
  /** Leaves the year out of the shown text. */
  simple?: boolean
  color?: string
  fontSize?: number
  /** Shown in place of the date until the wheels have been opened. */
  initText?: string
  titleText?: string
  onSelect?: (date: Date) => void
  /** The latest date that can be chosen. */
  latest?: Date
  /** Called when the wheels open. */
  onOpen?: () => void
  /** Replaces the shown date. */
  children?: ReactNode
}

export interface DateTimePickerHandle {
  onPress(): void
  /** Closes the wheels, before another sheet opens. */
  hidePick(): void
  /** Lets `initText` show again. */
  clearTouch(): void
}

const dateColor = '#9574FB'

const isDate = (time?: Date | null): time is Date => time instanceof Date && !Number.isNaN(time.getTime())

/** A date as a text that opens wheels to change it. */
export function DateTimePicker({
  ref,
  time,
  format: pattern = 'YYYY-MM-DD',
  simple,
  color = dateColor,
  fontSize = 16,
  initText,
  titleText,
  onSelect,
  latest,
  onOpen,
  children,
}: Props) {
  const [isOpen, setOpen] = useState(false)
  const [isTouched, setTouched] = useState(false)
  const shown = isDate(time) ? time : new Date()
  const text = format(shown, pattern)

  const onPress = () => {
    onOpen?.()
    setTouched(true)
    setOpen(true)
  }
  useImperativeHandle(ref, () => ({
    onPress,
    hidePick() {
      setTouched(false)
      setOpen(false)
    },
    clearTouch: () => setTouched(false),
  }))

  const confirm = (texts: string[]) => {
    setOpen(false)
    onSelect?.(dateOf(texts))
  }

  const correct = (texts: readonly string[]) => {
    const chosen = capDay(texts)
    return latest && dateOf(chosen) > latest ? dateTexts(latest, pattern) : chosen
  }

  return (
    <>
      <Press onPress={onPress} guard={2000}>
        {children ?? (
          <AppText style={{ color, fontSize }}>
            {initText && !isTouched ? initText : simple ? simpleDay(text) : text}
          </AppText>
        )}
      </Press>
      {isOpen && (
        <WheelPicker
          visible
          title={titleText}
          columns={dateColumns(pattern)}
          chosen={dateTexts(shown, pattern)}
          correct={correct}
          onConfirm={confirm}
          onCancel={() => setOpen(false)}
        />
      )}
    </>
  )
}
