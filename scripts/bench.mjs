// npm run bench: how fast the client starts, opens screens and scrolls on a slow phone, against an empty app and
// plain lists. The machine should have nothing else to do. Fails when a measure is beyond its limit.
// npm run bench -- sizes start: only these measures.

import { buildEmpty } from './bench/emptyApp.mjs'
import { reportHomeFeed } from './bench/homeFeed.mjs'
import { compareLists } from './bench/lists.mjs'
import { openBrowser } from './bench/phone.mjs'
import { reportSizes } from './bench/sizes.mjs'
import { compareStart } from './bench/startup.mjs'
import { reportTaps } from './bench/taps.mjs'
import { build } from './build.mjs'
import { chromium } from './chromium.mjs'
import { install, step } from './run.mjs'

/** A measure that has limits answers false when it is beyond one. */
const MEASURES = {
  sizes: () => reportSizes(builds),
  start: () =>
    compareStart(
      browser,
      {
        address: client.address,
        first: '特价',
        prefetch: 'PlainRows',
        open: () => openView('PlainRows'),
        next: 'Plain row 3',
      },
      { address: empty.address, first: 'Row 3', open: () => tapOn('Row 3'), next: 'Detail of Row 3' },
    ),
  taps: () => reportTaps(browser, client.address),
  feed: () => reportHomeFeed(browser, client.address),
  lists: () => compareLists(browser, client.address),
}

const chosen = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(MEASURES)
if (!chosen.every(name => Object.hasOwn(MEASURES, name))) {
  console.error(`The measures are: ${Object.keys(MEASURES).join(', ')}`)
  process.exit(1)
}

await install()
const builds = { client: await build('web'), empty: await buildEmpty() }

const { tsImport } = await import('tsx/esm/api')
const { startPlatform } = await tsImport('../server/core/platform.ts', import.meta.url)
const [client, empty] = await Promise.all(
  [builds.client, builds.empty].map(folder => startPlatform({ port: 0, client: folder })),
)
const browser = await openBrowser(await chromium())
const beyond = []
for (const name of chosen) if ((await step(name, MEASURES[name])) === false) beyond.push(name)
await browser.close()
console.log(beyond.length ? `\nBeyond a limit: ${beyond.join(', ')}` : '\nAll within their limits')
process.exit(beyond.length ? 1 : 0)
