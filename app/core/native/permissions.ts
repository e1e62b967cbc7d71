import { Linking, type Permission as Name, PermissionsAndroid, Platform } from 'react-native'
import { askInTurn } from './askInTurn'
import type { Permission, Permissions } from './types'

const { CAMERA, READ_CONTACTS, WRITE_CONTACTS, RECORD_AUDIO, WRITE_EXTERNAL_STORAGE } =
  PermissionsAndroid.PERMISSIONS

/** From Android 11 on an app adds its own files to the album without asking. */
const ALBUM_IS_OPEN = 30

const names: Record<Permission, Name | null> = {
  album: Number(Platform.Version) < ALBUM_IS_OPEN ? WRITE_EXTERNAL_STORAGE : null,
  camera: CAMERA,
  microphone: RECORD_AUDIO,
  contacts: READ_CONTACTS,
  writeContacts: WRITE_CONTACTS,
}

const missing = async (wanted: Permission[]) => {
  const granted = await Promise.all(
    wanted.map(permission => {
      const name = names[permission]
      return name ? PermissionsAndroid.check(name) : true
    }),
  )
  return wanted.filter((_, i) => !granted[i])
}

/** Seconds for whoever reads first why he is asked: that text shows in the client itself, where time goes on. */
const READING = 120

/** Milliseconds in which a refusal also answers whoever asks next: nobody wants the same question twice. */
const REPETITION = 1000
const refusals = new Map<Permission, number>()
const isJustRefused = (permission: Permission) => Date.now() < (refusals.get(permission) ?? 0) + REPETITION

export const permissions: Permissions = {
  async ask(wanted, rationale) {
    if (!(await missing(wanted)).length) return []
    const needed = wanted.flatMap(permission => names[permission] ?? [])
    await askInTurn(async () => {
      if ((await missing(wanted)).every(isJustRefused)) return
      // Only a request for one permission can carry a rationale.
      if (rationale && needed.length === 1)
        await PermissionsAndroid.request(needed[0], { ...rationale, buttonPositive: '确定' })
      else await PermissionsAndroid.requestMultiple(needed)
      for (const permission of await missing(wanted)) refusals.set(permission, Date.now())
    }, rationale && READING).catch(() => undefined)
    return missing(wanted)
  },
  mayUseCamera: () => PermissionsAndroid.check(CAMERA),
  openSettings: () => {
    Linking.openSettings()
  },
}
