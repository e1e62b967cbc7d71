import { PermissionsAndroid } from 'react-native'
import type { ContactBook, PhoneContact } from './types'

const library = () => import('expo-contacts/legacy')

const asWritten = ({
  displayName,
  familyName,
  givenName,
  middleName,
  company,
  phoneNumbers,
  emailAddresses,
}: PhoneContact) => ({
  contactType: 'person' as const,
  name: displayName ?? familyName ?? '',
  // The phone's form joins the two names, so a display name stands alone.
  firstName: displayName || givenName,
  middleName,
  lastName: displayName ? undefined : familyName,
  company,
  phoneNumbers,
  emails: emailAddresses,
})

export const contacts: ContactBook = {
  mayRead: () => PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.READ_CONTACTS),

  async getAll() {
    const { data } = await (await library()).getContactsAsync()
    return data.map(({ id, firstName, middleName, lastName, phoneNumbers = [] }) => ({
      id,
      familyName: lastName,
      middleName,
      givenName: firstName,
      phoneNumbers: phoneNumbers.map(({ label, number = '' }) => ({ label, number })),
    }))
  },

  async add(contact) {
    await (await library()).addContactAsync(asWritten(contact))
  },

  /** The older `updateContactAsync` writes the company over the name. */
  async update({ id = '', phoneNumbers }) {
    const { Contact } = await import('expo-contacts')
    await new Contact(id).addPhone(phoneNumbers.at(-1)!)
  },

  async openForm(contact) {
    await (await library()).presentFormAsync(null, asWritten(contact), { isNew: true })
  },
}
