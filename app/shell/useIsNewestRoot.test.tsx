import { act } from '@testing-library/react-native'
import { Text } from 'react-native'
import { useIsNewestRoot } from './useIsNewestRoot'

const { create } = require('react-test-renderer')

const Root = () => useIsNewestRoot() && <Text>client</Text>

test('the newest root draws the client, also when it comes just as the one before it gets its turn', () => {
  jest.useFakeTimers()
  const roots: { toJSON(): unknown }[] = []
  const open = () => roots.push(create(<Root />))
  act(open)
  act(open)
  act(() => {
    open()
    jest.runAllTimers()
  })
  act(() => jest.runAllTimers())
  expect(roots.map(root => root.toJSON() !== null)).toEqual([false, false, true])
})
