import { act, renderHook } from '@testing-library/react-native'
import { useGoodsFilter } from './useGoodsFilter'

test('a category is selected though its chip came after the picker was opened', () => {
  const { result } = renderHook(() => useGoodsFilter())
  const { selectCode, setChips } = result.current
  act(() =>
    setChips([
      { code: null, name: '全部' },
      { code: 'C1', name: '鲜果' },
    ]),
  )
  act(() => selectCode('C1'))
  expect(result.current.filter.selected).toBe(1)
  act(() => selectCode('unknown'))
  expect(result.current.filter.selected).toBe(0)
})

test('a typed text counts with the next choice, and not before', () => {
  const { result } = renderHook(() => useGoodsFilter())
  act(() => result.current.searchBox.onChange('苹果 '))
  const chips = ['全部', '鲜果'].map(name => ({ code: name, name }))
  act(() => result.current.setChips(chips, 1))
  expect(result.current.filter).toMatchObject({ selected: 1, keyword: '' })
  act(() => result.current.toggleKind('logistics'))
  expect(result.current.filter).toMatchObject({ kind: 'logistics', keyword: '苹果' })
})
