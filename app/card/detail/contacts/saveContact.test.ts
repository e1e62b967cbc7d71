import { presentFormAsync } from 'expo-contacts/legacy'
import { PermissionsAndroid } from 'react-native'
import { AddMail, addContact } from './saveContact'

const mockAddPhone = jest.fn()
jest.mock('expo-contacts', () => ({
  Contact: function Contact(id: string) {
    return { addPhone: async (phone: object) => mockAddPhone(id, phone) }
  },
}))
jest.mock('../../../core/native/permissions', () => ({ permissions: { ask: async () => [] } }))
jest.mock('expo-contacts/legacy', () => ({ presentFormAsync: jest.fn() }))

beforeEach(() => jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(true))

const person = { name: '张三', company: '青禾', phone: '2' }

test('a person whom the phone knows only gets one more number', async () => {
  const known = { id: '7', familyName: '张', givenName: '三', phoneNumbers: [{ label: 'home', number: '1' }] }
  await addContact([known], person)
  expect(mockAddPhone.mock.calls).toEqual([['7', { label: 'mobile', number: '2' }]])
})

test("the phone's form opens with the name of the card", async () => {
  await AddMail(person)
  const [, contact] = jest.mocked(presentFormAsync).mock.lastCall!
  // `expo-contacts` fills in both names, with a blank between them.
  expect(`${contact?.firstName ?? ''} ${contact?.lastName ?? ''}`.trim()).toBe('张三')
})
