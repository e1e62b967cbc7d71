import { askInTurn } from './askInTurn'

/** Android: a second question is refused, and its answer may get lost. */
const phone = {
  shown: [] as string[],
  answer: null as ((isAllowed: boolean) => void) | null,
  ask: (question: string) =>
    new Promise<boolean>(done => {
      if (phone.answer) return
      phone.shown.push(question)
      phone.answer = done
    }),
  async allow() {
    phone.answer?.(true)
    phone.answer = null
    await jest.advanceTimersByTimeAsync(1000)
  },
}

beforeEach(() => {
  jest.useFakeTimers()
  Object.assign(phone, { shown: [], answer: null })
})
afterEach(() => jest.useRealTimers())

test('the questions of client and host come up one after another', async () => {
  const answers = Promise.all([askInTurn(() => phone.ask('position')), askInTurn(() => phone.ask('camera'))])
  await jest.advanceTimersByTimeAsync(50)
  phone.ask('notifications of the host')
  // No timer runs while a question covers the client.
  for (let i = 0; i < 3; i++) await phone.allow()
  expect(phone.shown).toEqual(['notifications of the host', 'position', 'camera'])
  expect(await answers).toEqual([true, true])
})

test('a lost answer is not waited for, and the next question comes up', async () => {
  const lost = expect(askInTurn(() => new Promise(() => {}))).rejects.toThrow('no answer')
  const next = askInTurn(() => phone.ask('camera'))
  await jest.advanceTimersByTimeAsync(31_000)
  await lost
  await phone.allow()
  expect(await next).toBe(true)
})
