import { type ComponentType, useEffect, useState } from 'react'
import type { ContactForm } from '../core/contactsStandIn'
import { listen } from '../core/events'

/** The phone's new-contact form, for a browser. Its code comes with the first contact. */
export function ContactsStandIn() {
  const [shown, setShown] = useState<{ form: ContactForm; Sheet: ComponentType<ContactForm> } | null>(null)
  useEffect(
    () =>
      listen('contactsStandIn', async form =>
        setShown({ form, Sheet: (await import('./ContactSheet')).ContactSheet }),
      ),
    [],
  )
  if (!shown) return null
  const answer = (saves: boolean) => {
    setShown(null)
    shown.form.answer(saves)
  }
  return <shown.Sheet {...shown.form} answer={answer} />
}
