import { contactsStandIn } from '../contactsStandIn'
import type { ContactBook } from './types'

export const contacts: ContactBook = contactsStandIn
