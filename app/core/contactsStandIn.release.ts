import type { ContactBook } from './native/types'

const missing = () => Promise.reject(new Error('no contacts'))

/** A release has no stand-in for the phone's contacts. */
export const contactsStandIn: ContactBook = {
  mayRead: async () => true,
  getAll: missing,
  add: missing,
  update: missing,
  openForm: missing,
}
