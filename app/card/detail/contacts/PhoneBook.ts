import { Model } from '../../../core/hooks/Model'
import { contacts } from '../../../core/native/contacts'
import type { PhoneContact } from '../../../core/native/types'
import { getAllContact } from './saveContact'

/** The phone's contacts, as far as they have been read. */
export class PhoneBook extends Model<{ contacts: PhoneContact[] }> {
  constructor() {
    super({ contacts: [] })
  }

  read = async (): Promise<void> => this.set({ contacts: await getAllContact() })

  /** What may have changed since. Whoever has refused is not asked again. */
  readAgain = async (): Promise<void> => {
    if (await contacts.mayRead()) await this.read()
  }
}
