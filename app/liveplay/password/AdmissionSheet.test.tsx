import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { AdmissionSheet, type AdmissionSheetHandle } from './AdmissionSheet'

test('the sheet of admissions keeps the chosen one and closes', () => {
  const sheet = createRef<AdmissionSheetHandle>()
  render(<AdmissionSheet ref={sheet} />)
  expect(screen.queryByText('需要审核')).toBeNull()
  act(() => sheet.current?.chooseAdmission())
  fireEvent.press(screen.getByText('直接通过'))
  expect(sheet.current?.admission).toBe('直接通过')
  expect(screen.queryByText('需要审核')).toBeNull()
})
