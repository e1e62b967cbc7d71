// npm run check: types, lint, format, import cycles and the borders between folders, in seconds.
import { checkBorders } from './borders/check.mjs'
import { bin, install, runQuietly } from './run.mjs'

export const check = async () => {
  const tools = Promise.all([
    runQuietly(bin('tsc'), []),
    runQuietly(bin('biome'), ['check', '--max-diagnostics=50']),
  ])
  const bordersHold = checkBorders()
  return (await tools).every(({ code }) => code === 0) && bordersHold
}

if (import.meta.url === `file://${process.argv[1]}`) {
  await install()
  process.exit((await check()) ? 0 : 1)
}
