import { emit } from './events'
import type { ContactBook, PhoneContact } from './native/types'
import { storage } from './storage'
import { jsonParse } from './utils/json'

/** The new-contact form that the stand-in shows, beside the contacts that are kept. */
export interface ContactForm {
  contact: PhoneContact
  kept: PhoneContact[]
  answer: (saves: boolean) => void
}

const KEY = 'contactBook'

const getAll = async (): Promise<PhoneContact[]> => jsonParse(await storage.get(KEY)) ?? []

const change = async (next: (all: PhoneContact[]) => PhoneContact[]) => {
  const text = JSON.stringify(next(await getAll()))
  await new Promise(done => storage.setItem(KEY, text, done))
}

const add = (contact: PhoneContact) =>
  change(all => [...all, { givenName: contact.displayName, ...contact, id: String(all.length + 1) }])

/** A browser has no contacts: it keeps a book of its own in storage. */
export const contactsStandIn: ContactBook = {
  mayRead: async () => true,
  getAll,
  add,
  update: contact => change(all => all.map(one => (one.id === contact.id ? contact : one))),
  async openForm(contact) {
    const kept = await getAll()
    if (await new Promise<boolean>(answer => emit('contactsStandIn', { contact, kept, answer })))
      await add(contact)
  },
}
