// npm start: the client and the local platform at one address.
import { build } from './build.mjs'
import { bin, install, run } from './run.mjs'

await install()
await build('web')
process.exit(await run(bin('tsx'), ['server/main.ts']))
