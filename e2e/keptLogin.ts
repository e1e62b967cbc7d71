import type { Page } from 'playwright-core'
import { catalogueCalls } from '../app/core/calls/catalogue'
import { enterpriseCalls } from '../app/core/calls/enterprise'
import { sessionCalls } from '../app/core/calls/session'
import { BUSINESS } from '../app/core/config'
import { withOrigin } from '../server/core/origin'
import { addSession } from '../server/core/sessions'
import { demoWorld } from '../server/core/testing'
import type { World } from '../server/core/world'
import type { Person } from '../server/people/people'

/** Runs in the page. The client's `vault.web.ts` reads what this writes into the vault. */
const write = async ({ secret, texts }: { secret: string; texts: Record<string, string> }) => {
  for (const [key, text] of Object.entries(texts)) localStorage.setItem(key, text)

  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  const iv = crypto.getRandomValues(new Uint8Array(12))
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(secret))
  localStorage.setItem('vault:http', btoa(String.fromCharCode(...iv, ...new Uint8Array(sealed))))
  await new Promise((done, fail) => {
    const opening = indexedDB.open('brightloom', 1)
    opening.onupgradeneeded = () => opening.result.createObjectStore('keys').put(key, 'vault')
    opening.onsuccess = done
    opening.onerror = fail
  })
}

/** Signs a person in on a phone whose client has not started yet: leaves there what a login would have left. */
export const keepLogin = async (page: Page, world: World, person: Person, business: boolean) => {
  const { origin } = new URL(page.url())
  const { ask } = demoWorld(world)
  const { principal, digestKey, safety, ssdid } = addSession(world, person)
  const fields = {
    ssdid,
    user: await ask(sessionCalls, 'personalInfoDetail', {}, person.id),
    merchantInfo: await ask(enterpriseCalls, 'merchantInfoAuditEvent', {}, person.id),
    // The first screen of everybody who signs in keeps it.
    tagMerchantList: await ask(catalogueCalls, 'taskTagMerchantList'),
    loginTime: Date.now(),
    ...(business && { switchMode: BUSINESS }),
  }
  const texts = Object.fromEntries(
    Object.entries(fields).map(([key, value]) => [key, withOrigin(JSON.stringify(value), origin)]),
  )
  await page.evaluate(write, { secret: JSON.stringify({ principal, digestKey, safety }), texts })
}
