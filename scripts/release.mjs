// EXPO_PUBLIC_HOST=https://… npm run release: both builds for users, in dist/release-web and
// dist/release-android. "npm run release -- web" makes one of them.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

/** Texts that only stand-ins, developers' screens and the console hooks contain. */
const TEST_ONLY = ['/standin/', '/gallery/', 'KitGallery', 'PayDemo', 'ListDemo']

const fail = message => {
  console.error(message)
  process.exit(1)
}

process.env.EXPO_PUBLIC_SERVER_NAME ??= 'production'
if (process.env.EXPO_PUBLIC_SERVER_NAME === 'test') fail('A release cannot have the server name "test".')
if (!process.env.EXPO_PUBLIC_HOST?.startsWith('https://'))
  fail('A release needs the https address of its platform: EXPO_PUBLIC_HOST=https://… npm run release')

// Imported late, because they read the settings when they load.
const { install } = await import('./run.mjs')
const { build } = await import('./build.mjs')

await install()
const targets = process.argv.slice(2)
for (const target of targets.length ? targets : ['web', 'android']) {
  const folder = await build(target)
  for (const file of readdirSync(folder, { recursive: true }).filter(name => /\.(js|hbc)$/.test(name))) {
    const code = readFileSync(join(folder, file))
    const found = TEST_ONLY.find(text => code.includes(text))
    if (found) fail(`${join(folder, file)} holds "${found}", which belongs in test builds only.`)
  }
  console.log(folder)
}
