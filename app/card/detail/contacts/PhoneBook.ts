import { Model } from '../../../core/hooks/Model'
import type { PhoneContact } from '../../../core/native/types'
import { getAllContact } from './saveContact'

/** The phone's contacts, as far as they have been read. */
export class PhoneBook extends Model<{ contacts: PhoneContact[] }> {
  constructor() {
    super({ contacts: [] })
  }

  read = async (): Promise<void> => this.set({ contacts: await getAllContact() })
}
