import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { AppText } from './AppText'

test.each([
  ['one text', ' a ', ['a']],
  ['the outer pieces of a list only', [' a ', ' b ', ' c '], ['a', ' b ', 'c']],
  ['no text of a list inside', [[' a ', ' b ']], [' a ', ' b ']],
  ['nothing but texts', [1, ' a '], ['1', 'a']],
])('trims %s', (_, content, shown) => {
  render(<AppText testID="text">{content}</AppText>)
  expect([screen.getByTestId('text').props.children].flat(2).map(String)).toEqual(shown)
})

test('the size of the style wins over the property', () => {
  const size = () => StyleSheet.flatten(screen.getByTestId('text').props.style).fontSize
  render(<AppText testID="text">a</AppText>)
  expect(size()).toBe(14)
  screen.rerender(
    <AppText testID="text" fontSize={12} style={[{ color: 'red' }]}>
      a
    </AppText>,
  )
  expect(size()).toBe(12)
  screen.rerender(
    <AppText testID="text" fontSize={12} style={[{ fontSize: 18 }]}>
      a
    </AppText>,
  )
  expect(size()).toBe(18)
})
