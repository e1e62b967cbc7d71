import { contacts } from '../../../core/native/contacts'
import { permissions } from '../../../core/native/permissions'
import { RequestPermission } from '../../../core/native/requestPermission'
import type { Permission, PhoneContact } from '../../../core/native/types'
import { toast } from '../../../core/toast'
import { contactToWrite, formContact, type Person } from './contactMatching'

export const RATIONALE = { title: 'Contacts', message: '保存通讯录需要该权限。' }

/** Asks for `wanted`, and whatever the answer, checks that contacts may be read. */
const checkReadContactPermission = async (wanted: Permission[], rationale?: typeof RATIONALE) => {
  await permissions.ask(wanted, rationale)
  const hasPermission = await contacts.mayRead()
  if (!hasPermission) RequestPermission.checkContactsPermissions()
  return hasPermission
}

/** All contacts of the phone; none when they may not or cannot be read. Only the host asks for a missing permission. */
export const getAllContact = async (): Promise<PhoneContact[]> =>
  (await checkReadContactPermission([])) ? contacts.getAll().catch(() => []) : []

/** Opens the phone's new-contact form, filled from a card. */
export const AddMail = async (card?: Person | null, rationale?: typeof RATIONALE): Promise<void> => {
  if (card && (await checkReadContactPermission(['contacts'], rationale)))
    await contacts.openForm(formContact(card)).catch(() => toast('无法打开通讯录'))
}

/** Puts a person into the contacts without a form. */
export const addContact = async (all: PhoneContact[], person: Person): Promise<void> => {
  const contact = contactToWrite(all, person)
  if (!contact || !(await checkReadContactPermission(['writeContacts'], RATIONALE))) return
  await (contact.id ? contacts.update : contacts.add)(contact).then(
    () => toast('通讯录已保存！'),
    () => toast('保存到通讯录失败'),
  )
}
