import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { CategoryTwoPanePicker } from './CategoryTwoPanePicker'

test('the tapped main industry stays marked, also when its section is too far down to reach the top', () => {
  const subs = ['美食', '酒店', '教育', '医疗'].map(name => ({
    code: name,
    name,
    subs: [{ code: `${name}1`, name: `${name}服务` }],
  }))
  render(<CategoryTwoPanePicker data={{ subs }} />)
  const pane = screen.UNSAFE_getAllByType(ScrollView).find(({ props }) => props.onScroll)!
  fireEvent.press(screen.getByRole('tab', { name: '医疗' }))
  // Android reports momentum for a scroll by code too.
  act(() => {
    pane.props.onMomentumScrollBegin?.()
    pane.props.onScroll({ nativeEvent: { contentOffset: { y: 20 } } })
  })
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('医疗')
})
