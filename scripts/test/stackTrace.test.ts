import { runInThisContext } from 'node:vm'

test('jest-expo finds the modules in a folder with parentheses', () => {
  const { getSync } = jest.requireActual('stacktrace-js')
  const file = '/brightloom (1)/module.js'
  const calls: { fileName: string }[] = runInThisContext('find => find()', { filename: file })(getSync)
  expect(calls.map(({ fileName }) => fileName)).toContain(file)
})
