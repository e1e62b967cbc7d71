import { type ComponentType, useState } from 'react'
import type { ContactForm } from '../core/contactsStandIn'
import { useListen } from '../core/hooks/lifetime'

/** Stands in for the phone's new-contact form in a browser. Its code is loaded with the first contact. */
export function ContactsStandIn() {
  const [shown, setShown] = useState<{ form: ContactForm; Sheet: ComponentType<ContactForm> } | null>(null)
  useListen('contactsStandIn', async form => {
    const { ContactSheet } = await import('./ContactSheet')
    setShown({ form, Sheet: ContactSheet })
  })
  if (!shown) return null
  const answer = (saves: boolean) => {
    setShown(null)
    shown.form.answer(saves)
  }
  return <shown.Sheet {...shown.form} answer={answer} />
}
