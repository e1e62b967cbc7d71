import { PermissionsAndroid } from 'react-native'
import { dialogs } from '../../../core/dialog'
import { PhoneBook } from './PhoneBook'
import { AddMail, RATIONALE } from './saveContact'

beforeAll(() => jest.useFakeTimers())
afterAll(() => jest.useRealTimers())

test.each([
  ['opens a card', () => new PhoneBook().read()],
  [
    'saves one',
    async () => {
      await AddMail({ name: '张三' }, RATIONALE)
      await new PhoneBook().readAgain()
    },
  ],
])('who %s and refuses his contacts is asked once, and led to the settings', async (_, act) => {
  const before = dialogs().length
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false)
  const questions = ['request', 'requestMultiple'] as const
  const asked = questions.map(name => jest.spyOn(PermissionsAndroid, name).mockReset())
  act()
  await jest.advanceTimersByTimeAsync(5000)
  expect(asked.flatMap(({ mock }) => mock.calls)).toHaveLength(1)
  expect(dialogs().slice(before)).toMatchObject([{ title: '通讯录权限被禁止' }])
})

test('who reads for a minute why he is asked gets no other question meanwhile', async () => {
  jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false)
  jest.spyOn(PermissionsAndroid, 'request').mockReturnValue(new Promise(() => {}))
  const others = jest.spyOn(PermissionsAndroid, 'requestMultiple').mockReset()
  AddMail({ name: '张三' }, RATIONALE)
  await jest.advanceTimersByTimeAsync(60_000)
  expect(others).not.toHaveBeenCalled()
})
