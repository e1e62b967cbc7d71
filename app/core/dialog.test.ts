import { ask, closeDialog, dialogs } from './dialog'

test('dialogs wait for their turn and are answered once', () => {
  const first = { title: 'first', buttons: [] }
  const second = { title: 'second', buttons: [] }
  const withdraw = ask(first)
  ask(second)
  expect(dialogs()[0]).toBe(first)
  expect(closeDialog(first)).toBe(true)
  expect(closeDialog(first)).toBe(false)
  withdraw()
  expect(dialogs()).toEqual([second])
  closeDialog(second)
})
