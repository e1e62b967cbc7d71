import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { Linking } from 'react-native'
import { mapApps } from '../app/core/native/mapApps'

const PACKAGES = 'node_modules'

/** The manifest that `expo prebuild` would write. */
const manifest = () => {
  const config = execFileSync(`${PACKAGES}/.bin/expo`, ['config', '--type', 'introspect', '--json'], {
    encoding: 'utf8',
    maxBuffer: 1e8,
  })
  return JSON.parse(config)._internal.modResults.android.manifest.manifest
}

const written = manifest()

/** What the installed packages add when Gradle merges their manifests into the app's. */
const added = readdirSync(PACKAGES)
  .flatMap(name =>
    name.startsWith('@') ? readdirSync(join(PACKAGES, name)).map(one => join(name, one)) : name,
  )
  .map(name => join(PACKAGES, name, 'android/src/main/AndroidManifest.xml'))
  .filter(existsSync)
  .flatMap(file => [...readFileSync(file, 'utf8').matchAll(/<uses-permission[^>]*android:name="([^"]+)"/g)])
  .map(([, name]) => name)

test('the app has the permissions that the client uses, and no others', () => {
  const own: Record<string, string>[] = written['uses-permission'].map(({ $ }: any) => $)
  const blocked = own.filter(one => one['tools:node'] === 'remove').map(one => one['android:name'])
  const all = new Set([...own.map(one => one['android:name']), ...added])
  for (const name of blocked) all.delete(name)
  expect([...all].map(name => name.replace('android.permission.', '')).sort()).toEqual([
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'ACCESS_NETWORK_STATE',
    'CAMERA',
    'INTERNET',
    'MODIFY_AUDIO_SETTINGS',
    'POST_NOTIFICATIONS',
    'READ_CONTACTS',
    'READ_EXTERNAL_STORAGE',
    'RECORD_AUDIO',
    'VIBRATE',
    'WRITE_CONTACTS',
    'WRITE_EXTERNAL_STORAGE',
  ])
})

test('the phone tells the client which map apps it has', async () => {
  const asked = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true)
  await mapApps.find()
  const visible = written.queries.flatMap(({ intent }: any) =>
    intent.flatMap(({ data }: any) => data.map(({ $ }: any) => $['android:scheme'])),
  )
  for (const [address] of asked.mock.calls) expect(visible).toContain(address.split(':')[0])
  expect(asked).toHaveBeenCalled()
})
