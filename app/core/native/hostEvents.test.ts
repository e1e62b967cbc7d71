import { emitHostEvent, keepForListener, listenToHost } from './hostEvents'

const push = (type: string, actionIdentifier?: string) => ({ type, actionIdentifier })

test('a tap waits for the client, at the start and after its screen was closed alone', () => {
  const heard: string[] = []
  const start = () => listenToHost('receivePush', ({ type }) => heard.push(type))
  keepForListener('receivePush')
  emitHostEvent('receivePush', push('before the start', 'opened'))
  const stop = start()
  emitHostEvent('receivePush', push('in use'))
  stop()
  emitHostEvent('receivePush', push('old by now'))
  emitHostEvent('receivePush', push('tapped', 'opened'))
  start()()
  start()()
  expect(heard).toEqual(['before the start', 'in use', 'tapped'])
})
