// npm run bench: how fast the client starts and scrolls on a slow phone, against an empty app and plain lists.
// The machine should have nothing else to do. Fails when a measure is beyond its limit.

import { compareLists } from './bench/lists.mjs'
import { openBrowser } from './bench/phone.mjs'
import { reportSizes } from './bench/sizes.mjs'
import { compareStart } from './bench/startup.mjs'
import { buildClient, buildEmpty } from './bench/variant.mjs'
import { build } from './build.mjs'
import { chromium } from './chromium.mjs'
import { install } from './run.mjs'

await install()
const builds = { client: await buildClient(), empty: await buildEmpty() }

const { tsImport } = await import('tsx/esm/api')
const { startPlatform } = await tsImport('../server/core/platform.ts', import.meta.url)
const [client, empty] = await Promise.all(
  [builds.client, builds.empty].map(folder => startPlatform({ port: 0, client: folder })),
)
const browser = await openBrowser(await chromium())
const isWithin = [
  // Of the real build: the generated screens share nothing and would make the shared file look smaller.
  reportSizes(await build('web')),
  await compareStart(
    browser,
    { address: client.address, first: '特价', open: () => openView('Generated1'), next: 'Generated1 3' },
    { address: empty.address, first: 'Row 3', open: () => tapOn('Row 3'), next: 'Detail of Row 3' },
  ),
  await compareLists(browser, client.address),
]
await browser.close()
process.exit(isWithin.every(Boolean) ? 0 : 1)
