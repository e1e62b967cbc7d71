// npm run bench: how fast the client starts and scrolls, against an empty app and a plain list.
import { openBrowser } from './bench/phone.mjs'
import { compareStart } from './bench/startup.mjs'
import { buildClient, buildEmpty } from './bench/variant.mjs'
import { chromium } from './chromium.mjs'
import { install } from './run.mjs'

await install()
const builds = { client: await buildClient(), empty: await buildEmpty() }

const { tsImport } = await import('tsx/esm/api')
const { startPlatform } = await tsImport('../server/platform.ts', import.meta.url)
const [client, empty] = await Promise.all(
  [builds.client, builds.empty].map(folder => startPlatform({ port: 0, client: folder })),
)
const browser = await openBrowser(await chromium())
const isWithin = await compareStart(
  browser,
  { address: client.address, first: '山茶花保湿乳', next: '立即购买' },
  { address: empty.address, first: 'Row 3', next: 'Detail of Row 3' },
)
await browser.close()
process.exit(isWithin ? 0 : 1)
