// npm start: the client and the local platform at one address.
import { build } from './build.mjs'
import { bin, env, install, run } from './run.mjs'

console.log('First the packages, then the client: a minute or two after a clone, seconds later on.')
await install()
const client = await build('quick')
process.exit(await run(bin('tsx'), ['server/main.ts'], { env: { ...env, CLIENT: client } }))
