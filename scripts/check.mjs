// npm run check: types, lint, format, import cycles, the borders between folders, unused code and the list of services, in seconds.
import { checkBorders } from './borders/check.mjs'
import { bin, install, isStarted, runQuietly } from './run.mjs'
import { checkUnused } from './unused/check.mjs'

export const check = async () => {
  const tools = Promise.all([
    runQuietly(bin('tsc'), []),
    runQuietly(bin('biome'), ['check', '--max-diagnostics=50']),
    runQuietly(bin('tsx'), ['scripts/services/write.ts', '--check']),
  ])
  const isAllUsed = checkUnused()
  const bordersHold = checkBorders()
  const toolsPass = (await tools).every(({ code }) => code === 0)
  return (await isAllUsed) && toolsPass && bordersHold
}

if (isStarted(import.meta)) {
  await install()
  process.exit((await check()) ? 0 : 1)
}
