// npm run check: types, lint, format and import cycles, in seconds.
import { bin, install, runQuietly } from './run.mjs'

export const check = async () => {
  const results = await Promise.all([
    runQuietly(bin('tsc'), []),
    runQuietly(bin('biome'), ['check', '--max-diagnostics=50']),
  ])
  return results.every(({ code }) => code === 0)
}

if (import.meta.url === `file://${process.argv[1]}`) {
  await install()
  process.exit((await check()) ? 0 : 1)
}
