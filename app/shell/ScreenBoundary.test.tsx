import { render, screen } from '@testing-library/react-native'
import { AppText } from '../component/text/AppText'
import { bounded } from './ScreenBoundary'

const Screen = bounded((props: object) => <AppText>{JSON.stringify(props)}</AppText>)

test.each([
  ['by the navigator', { navigation: {}, route: { name: 'Login', params: { notClose: true, question: 7 } } }],
  ['inside another screen', { notClose: true }],
])('a screen that is drawn %s gets its parameters as props', (_, props) => {
  render(<Screen {...props} />)
  screen.getByText('{"notClose":true}')
})
