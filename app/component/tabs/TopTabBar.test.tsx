import { render, screen } from '@testing-library/react-native'
import { TopTabBar, tabsOf } from './TopTabBar'

test.each([
  [[], 1],
  [['类型'], 0],
])('with the tabs %j the text for none shows %d times', (names, times) => {
  render(<TopTabBar tabs={tabsOf(names)} selected={0} onSelect={() => {}} emptyText="暂无标签" />)
  expect(screen.queryAllByText('暂无标签')).toHaveLength(times)
})
