// EXPO_PUBLIC_HOST=https://… npm run release: the builds for users, in dist/release-web,
// dist/release-android and dist/release-host. "npm run release -- web" makes the first, "-- android" the others.
import './envFiles.mjs'
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { refusal } from './refusal.cjs'

/** Texts that only stand-ins, developers' screens and the console hooks contain. */
const TEST_ONLY = ['/standin/', '/gallery/', 'KitGallery', 'PayDemo', 'ListDemo']

const fail = message => {
  console.error(message)
  process.exit(1)
}

process.env.EXPO_PUBLIC_SERVER_NAME ??= 'production'
if (process.env.EXPO_PUBLIC_SERVER_NAME === 'test') fail('A release cannot have the server name "test".')
const refused = refusal(process.env)
if (refused) fail(refused)

// Imported late, because they read the settings when they load.
const { install, root } = await import('./run.mjs')
const { build } = await import('./build.mjs')

const filesIn = (folder, kind) =>
  readdirSync(folder, { recursive: true })
    .filter(name => kind.test(name))
    .map(name => join(folder, name))

const refuseTestCode = folder => {
  for (const file of filesIn(folder, /\.(js|hbc|bundle)$/)) {
    const code = readFileSync(file)
    const found = TEST_ONLY.find(text => code.includes(text))
    if (found) fail(`${file} holds "${found}", which belongs in test builds only.`)
  }
}

/** Android keeps pictures and sounds under names of its own, so their content is compared. */
const demandResources = folder => {
  const resources = filesIn(join(folder, 'res'), /\.\w+$/).map(file => readFileSync(file))
  for (const file of [
    ...filesIn(join(root, 'app/img'), /\.\w+$/),
    ...filesIn(join(root, 'assets'), /\.mp3$/),
  ]) {
    const content = readFileSync(file)
    if (!resources.some(one => one.equals(content))) fail(`${folder} lacks ${file}.`)
  }
}

const BUILDS = { web: ['web'], android: ['android', 'host'] }

await install()
const targets = process.argv.slice(2)
for (const target of (targets.length ? targets : ['web', 'android']).flatMap(name => BUILDS[name])) {
  const folder = await build(target)
  refuseTestCode(folder)
  if (target === 'host') demandResources(folder)
  console.log(folder)
}

/** A line of .env.example: a setting, its value unless set, and what it is. */
const SETTING = /^#(\w+)=(.+?) {2}# (.+)$/gm
const [, samples] = readFileSync(join(root, '.env.example'), 'utf8').split('\n\n')
const left = [...samples.matchAll(SETTING)].filter(
  ([, name, sample]) => sample === (process.env[name] ?? sample),
)
if (left.length) console.log('These settings still hold samples; .env can name your own:')
for (const [, name, , what] of left) console.log(`  ${name}  ${what}`)
