import type { PhoneContact } from '../../../core/native/types'

export interface Person {
  name?: string
  company?: string
  phone?: string
  email?: string
}

const reachOf = ({ company, phone, email }: Person) => ({
  company: company || '--',
  phoneNumbers: [{ label: 'mobile', number: phone || '--' }],
  emailAddresses: [{ label: 'work', email: email || '--' }],
})

/** What the phone's new-contact form opens with. */
export const formContact = (person: Person): PhoneContact => ({
  displayName: person.name,
  familyName: '--',
  ...reachOf(person),
})

const nameOf = ({ familyName, middleName, givenName }: PhoneContact) =>
  [familyName, middleName, givenName].join('')

const holds = (contact: PhoneContact, phone?: string) =>
  contact.phoneNumbers.some(({ number }) => number.replace(/\s/g, '') === phone)

export const haveContact = (all: PhoneContact[], { name = '', phone }: Person): boolean =>
  all.some(contact => nameOf(contact).includes(name) && holds(contact, phone))

/** What to write so that the person is in the book: a new contact, a namesake with one more number, or nothing. */
export const contactToWrite = (all: PhoneContact[], person: Person): PhoneContact | null => {
  const reach = reachOf(person)
  const namesakes = all.filter(contact => nameOf(contact) === person.name)
  if (namesakes.some(contact => holds(contact, reach.phoneNumbers[0].number))) return null
  const known = namesakes.at(-1)
  return known
    ? { ...known, phoneNumbers: [...known.phoneNumbers, ...reach.phoneNumbers] }
    : { familyName: person.name, givenName: '', middleName: '', ...reach }
}
