// npm run pictures: takes the README's pictures again, from the demo world.
import { build } from './build.mjs'
import { chromium } from './chromium.mjs'
import { env, install, run } from './run.mjs'
import { TEST_ZONE } from './test/timeZone.mjs'

await install()
const browser = await chromium({ light: true })
if (browser === null) process.exit(1)
const settings = {
  ...env,
  TZ: TEST_ZONE,
  CHROMIUM: browser,
  CLIENT: await build('quick'),
  PICTURES: 'tmp/readme',
}
process.exit(await run('node', ['--import=tsx', '--test', 'e2e/readmePictures.ts'], { env: settings }))
