// npm run dev: like npm start, but the bundler serves the client, so a change shows on reload.
import { createServer } from 'node:net'
import { bin, env, install, run } from './run.mjs'

const freePort = () =>
  new Promise(done => {
    const server = createServer().listen(0, () => {
      const { port } = server.address()
      server.close(() => done(port))
    })
  })

await install()
const port = String(await freePort())
const { CI, ...watching } = env // with CI set, the bundler would not watch the files
run(bin('expo'), ['start', '--port', port], { env: watching, stdio: ['ignore', 'inherit', 'inherit'] })
process.exit(await run(bin('tsx'), ['watch', 'server/main.ts'], { env: { ...env, METRO: port } }))
