import { execFileSync, spawnSync } from 'node:child_process'
import {
  copyFileSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { AndroidConfig } from 'expo/config-plugins'
import { Linking } from 'react-native'
import { VERSION } from '../app/core/config'
import { mapApps } from '../app/core/native/mapApps'

const PACKAGES = 'node_modules'
const APP = 'android/app'

/** A copy of the project, because `expo prebuild` deletes the `android` folder that it finds. */
const folder = mkdtempSync(join(tmpdir(), 'prebuild-'))
const read = (file: string) => readFileSync(join(folder, file), 'utf8')
let written: any

beforeAll(async () => {
  for (const file of ['app.json', 'package.json']) copyFileSync(file, join(folder, file))
  for (const name of ['assets', 'scripts', PACKAGES]) symlinkSync(resolve(name), join(folder, name))
  const options = { cwd: folder, env: { ...process.env, CI: 'true' } }
  execFileSync(`${PACKAGES}/.bin/expo`, ['prebuild', '--platform', 'android', '--no-install'], options)
  const file = join(folder, APP, 'src/main/AndroidManifest.xml')
  written = (await AndroidConfig.Manifest.readAndroidManifestAsync(file)).manifest
}, 600_000)
afterAll(() => rmSync(folder, { recursive: true }))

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
    intent.flatMap(({ data }: any) => data.map(({ $ }: any) => $)),
  )
  // An app that names its hosts is found only by a query that names one too.
  for (const [address] of asked.mock.calls)
    expect(visible).toContainEqual({ 'android:scheme': address.split(':')[0], 'android:host': '*' })
  expect(asked).toHaveBeenCalled()
})

test('the application has the version that the client compares with the published one', () => {
  expect(read(`${APP}/build.gradle`)).toContain(`versionName "${VERSION}"`)
})

test('a release has limits for the network, and is not signed with the public key of the template', () => {
  const main = `${APP}/src/main/java/com/brightloom/app`
  expect(read(`${main}/MainApplication.kt`)).toMatch(/super\.onCreate\(\)\s+\S+setOkHttpClientFactory/)
  const [, file] = /^apply from: '(.+)'$/m.exec(read(`${APP}/build.gradle`))!
  expect(read(join(APP, file))).toContain('signingConfig signingConfigs.release')
})

test('a release carries code for the processors of phones alone', () => {
  const named = read('android/gradle.properties').match(/^reactNativeArchitectures *=.*$/gm)
  expect(named).toEqual(['reactNativeArchitectures=armeabi-v7a,arm64-v8a'])
})

test('Gradle signs no test build, and nothing that takes test payments, unless the settings call it a test', () => {
  const [, command] = /bundleCommand = "(.+)"/.exec(read(`${APP}/build.gradle`))!
  const { EXPO_PUBLIC_SERVER_NAME, EXPO_PUBLIC_PAY_OFF, ...env } = process.env
  const bundle = (settings: Record<string, string>) =>
    spawnSync('node', ['metro.config.js', command], {
      env: { ...env, EXPO_PUBLIC_HOST: 'https://brightloom.example', ...settings },
      encoding: 'utf8',
    })
  const release = { EXPO_PUBLIC_SERVER_NAME: 'production' }
  expect(bundle({}).stderr).toContain('EXPO_PUBLIC_SERVER_NAME=production')
  expect(bundle({ ...release, EXPO_PUBLIC_PAY_OFF: 'test' }).stderr).toContain('PAY_OFF')
  expect(bundle({ ...release, EXPO_PUBLIC_HOST: 'http://brightloom.example' }).stderr).toContain('https')
  expect(bundle(release).status).toBe(0)
  expect(bundle({ EXPO_PUBLIC_SERVER_NAME: 'test', EXPO_PUBLIC_PAY_OFF: 'test' }).status).toBe(0)
  expect(written.application[0].$['android:usesCleartextTraffic']).toBe('false')
})

test('the flags of React Native are set once it has loaded: before, that would close the app at each start', () => {
  expect(read(`${APP}/src/main/java/com/brightloom/app/MainApplication.kt`)).toMatch(
    /loadReactNative\(this\)\s+\S+dangerouslyForceOverride/,
  )
})

test('the phone shows a picture until the first screen is drawn', () => {
  const activity = read(`${APP}/src/main/java/com/brightloom/app/MainActivity.kt`)
  expect(activity).toContain('registerOnActivity(this)')
  // Not in `onCreate`: the client sets the listener once more.
  expect(activity).toMatch(/fun onResume\(\) \{[^}]+clearOnExitAnimationListener/)
  expect(existsSync(join(folder, APP, 'src/main/res/drawable-xxhdpi/splashscreen_logo.png'))).toBe(true)
})

test('a keyboard that connects or a larger font does not build the screen anew', () => {
  const activity = written.application[0].activity[0]
  const handled = activity.$['android:configChanges'].split('|')
  expect(handled).toEqual(
    expect.arrayContaining(['keyboard', 'navigation', 'fontScale', 'density', 'locale']),
  )
})

test('a library that says otherwise does not end the build', () => {
  const { $ } = written.application[0]
  const replaced: string[] = $['tools:replace'].split(',')
  expect(replaced).toContain('android:supportsRtl')
  // Gradle refuses a name without a value.
  for (const name of replaced) expect($).toHaveProperty([name])
})

test("the app's theme leaves colours and texts as React Native has drawn and measured them", () => {
  const themes = read(`${APP}/src/main/res/values/styles.xml`)
    .split('<style ')
    .filter(one => one.startsWith('name="AppTheme"'))
  expect(themes).toHaveLength(1)
  for (const name of ['forceDarkAllowed', 'useBoundsForWidth'])
    expect(themes[0]).toMatch(new RegExp(`"android:${name}"[^>]*>false<`))
})
