import { cpSync, existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { build } from '../build.mjs'
import { chromium } from '../chromium.mjs'
import { env, run } from '../run.mjs'

/** Ends a file that hangs. Each journey has a shorter limit of its own, in e2e/person.ts. */
const FILE_LIMIT = 15 * 60_000

/** Builds the client, waits for `after`, and runs these files. Answers how many passed, and which failed. */
export const runJourneys = async (files, { scratch, jobs, pattern, isWhole, after }) => {
  const browser = await chromium({ light: true })
  if (!browser) return { passed: 0, failed: [{ file: 'e2e', title: 'no Chromium' }] }

  // The journeys get a copy, so that another build in this checkout does not take their files away.
  const client = join(scratch, 'client')
  cpSync(await build(isWhole ? 'web' : 'quick'), client, { recursive: true })
  await after

  const report = join(scratch, 'journeys.json')
  const code = await run(
    'node',
    [
      '--import=tsx',
      '--test',
      `--test-concurrency=${jobs}`,
      `--test-timeout=${FILE_LIMIT}`,
      '--test-reporter=./scripts/test/reporter.mjs',
      ...(pattern ? [`--test-name-pattern=${pattern}`] : []),
      ...files,
    ],
    { env: { ...env, CHROMIUM: browser, CLIENT: client, REPORT: report } },
  )
  const result = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : { passed: 0, failed: [] }
  if (code && !result.failed.length) result.failed.push({ file: 'e2e', title: `ended with code ${code}` })
  return result
}
