import { fireEvent, render, screen } from '@testing-library/react-native'
import { w1 } from '../screenScale'
import { LetterBar } from './LetterBar'

test('a finger that drifts from the column stays at its letter, and goes on from there', () => {
  const chosen: string[] = []
  const letters = [...'ABCDEFGH']
  render(<LetterBar letters={letters} onLetter={index => chosen.push(letters[index])} />)
  const column = screen.getByLabelText('字母索引')
  // Android measures `locationY` from whatever lies under the finger by then.
  const at = (y: number, locationY: number) => ({
    nativeEvent: { pageY: 300 + w1(y), locationY: w1(locationY) },
  })
  fireEvent(column, 'responderGrant', at(60, 60))
  fireEvent(column, 'responderMove', at(62, 5))
  fireEvent(column, 'responderMove', at(80, 23))
  expect(chosen).toEqual(['D', 'E'])
})
