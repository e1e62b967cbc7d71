import { act, render, screen } from '@testing-library/react-native'
import { keepAll } from '../../core/messageCenter/kept'
import { StatusTabRow } from './StatusTabRow'

test('the badges follow the counters that a push brings', () => {
  const tabs = [{ name: '已下架', counter: 'offShelfEventCount' as const }]
  render(<StatusTabRow tabs={tabs} selected={0} onSelect={jest.fn()} showsCounts />)
  act(() => keepAll({ offShelfEventCount: 3 }, ['offShelfEventCount'], 'msgCenter_productCountChange'))
  expect(screen.getByText('3')).toBeTruthy()
})
