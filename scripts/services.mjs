// npm run services: writes docs/services.md, the list of all that a platform answers, and the names of all lists
// among it, from the tables of calls.
import { bin, install, run } from './run.mjs'

await install()
process.exit(await run(bin('tsx'), ['scripts/services/write.ts']))
