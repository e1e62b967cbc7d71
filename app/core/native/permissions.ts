import { Linking, type Permission as Name, PermissionsAndroid, Platform } from 'react-native'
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

export const permissions: Permissions = {
  async ask(wanted, rationale) {
    const needed = wanted.flatMap(permission => names[permission] ?? [])
    if (!needed.length) return []
    // Only a request for one permission can carry a rationale.
    const answers =
      rationale && needed.length === 1
        ? {
            [needed[0]]: await PermissionsAndroid.request(needed[0], {
              ...rationale,
              buttonPositive: '确定',
            }),
          }
        : await PermissionsAndroid.requestMultiple(needed)
    return wanted.filter(permission => {
      const name = names[permission]
      return name && answers[name] !== PermissionsAndroid.RESULTS.GRANTED
    })
  },
  mayUseCamera: () => PermissionsAndroid.check(CAMERA),
  openSettings: () => {
    Linking.openSettings()
  },
}
