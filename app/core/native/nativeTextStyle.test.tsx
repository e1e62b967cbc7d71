import { render, screen } from '@testing-library/react-native'
import { StyleSheet, unstable_TextAncestorContext as TextAncestor } from 'react-native'
import { AppText } from '../../component/text/AppText'

const look = () => {
  const { fontFamily, fontWeight, lineHeight } = StyleSheet.flatten(screen.getByTestId('text').props.style)
  return [fontFamily, fontWeight, lineHeight]
}

test.each([
  [undefined, 'sans-serif', '400'],
  ['400', 'sans-serif', '400'],
  ['500', 'sans-serif-medium', '400'],
  ['600', 'sans-serif', '700'],
  ['bold', 'sans-serif', '700'],
] as const)('a text of weight %s names the font in which it is measured', (weight, ...font) => {
  render(<AppText testID="text" style={{ fontWeight: weight }} />)
  expect(look()).toEqual([...font, 20])
})

test.each([
  [undefined, undefined, undefined],
  ['700', 'sans-serif', '700'],
] as const)('a piece of weight %s leaves the height of the lines to its text', (weight, ...font) => {
  render(
    // Jest's `Text` does not say so itself.
    <TextAncestor value={true}>
      <AppText testID="text" style={{ fontSize: 10, lineHeight: 14, fontWeight: weight }} />
    </TextAncestor>,
  )
  expect(look()).toEqual([...font, undefined])
})
