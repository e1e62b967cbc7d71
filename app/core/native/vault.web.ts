import { withRoom } from '../storage'
import type { Vault } from './types'

/** AES-GCM with a key that the browser keeps and never hands out; only the sealed text is in storage. */
const PREFIX = 'vault:'
const IV = 12

const openKeys = () =>
  new Promise<IDBDatabase>((done, fail) => {
    const request = indexedDB.open('brightloom', 1)
    request.onupgradeneeded = () => request.result.createObjectStore('keys')
    request.onsuccess = () => done(request.result)
    request.onerror = () => fail(request.error)
  })

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((done, fail) => {
    request.onsuccess = () => done(request.result)
    request.onerror = () => fail(request.error)
  })

const makeKey = async () => {
  const keys = await openKeys()
  const kept = await settled<CryptoKey | undefined>(keys.transaction('keys').objectStore('keys').get('vault'))
  if (kept) return kept
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  await settled(keys.transaction('keys', 'readwrite').objectStore('keys').put(fresh, 'vault'))
  return fresh
}

let key: Promise<CryptoKey> | undefined
const vaultKey = () => {
  key ??= makeKey()
  return key
}

export const vault: Vault = {
  async read(name) {
    const sealed = localStorage.getItem(PREFIX + name)
    if (!sealed) return null
    const bytes = Uint8Array.from(atob(sealed), c => c.charCodeAt(0))
    const plain = await crypto.subtle.decrypt(
      { name: 'AES-GCM', iv: bytes.slice(0, IV) },
      await vaultKey(),
      bytes.slice(IV),
    )
    return new TextDecoder().decode(plain)
  },
  async write(name, text) {
    const iv = crypto.getRandomValues(new Uint8Array(IV))
    const sealed = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await vaultKey(),
      new TextEncoder().encode(text),
    )
    const bytes = [...iv, ...new Uint8Array(sealed)]
    await withRoom(PREFIX + name, async () =>
      localStorage.setItem(PREFIX + name, btoa(String.fromCharCode(...bytes))),
    )
  },
  async remove(name) {
    localStorage.removeItem(PREFIX + name)
  },
}
