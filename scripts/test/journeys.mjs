import { cpSync, existsSync, readFileSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { build } from '../build.mjs'
import { chromium } from '../chromium.mjs'
import { env, run } from '../run.mjs'
import { TEST_ZONE } from './timeZone.mjs'

/** Ends a file that hangs. Each journey has a shorter limit of its own, in e2e/person.ts. */
const FILE_LIMIT = 15 * 60_000

/** In a whole run, up to this many failed journeys get one more try, alone. More than that is no accident. */
const MOST_REPEATED = 5

/** Builds the client, waits for `after`, and runs these files. Answers how many passed, and which failed. */
export const runJourneys = async (files, { scratch, jobs, pattern, isWhole, after }) => {
  const browser = await chromium({ light: true })
  if (browser === null) return { passed: 0, failed: [{ file: 'e2e', title: 'no Chromium' }] }

  // The journeys get a copy, so that another build in this checkout does not take their files away.
  const client = join(scratch, 'client')
  cpSync(await build(isWhole ? 'web' : 'quick'), client, { recursive: true })
  await after

  const setup = { scratch, browser, client }
  const result = await runFiles(files, { ...setup, jobs, pattern })
  if (!isWhole || result.failed.length > MOST_REPEATED) return result

  const failed = []
  for (const test of result.failed) {
    const again =
      test.file.endsWith('.test.ts') &&
      (await runFiles([test.file], { ...setup, jobs: 1, pattern: exactly(test.title) }))
    if (again && again.passed === 1 && !again.failed.length) {
      result.passed += 1
      console.log(`UNSTEADY, passed only at the second try: ${test.file}: ${test.title}`)
    } else failed.push(test)
  }
  return { passed: result.passed, failed }
}

const exactly = title => `^${title.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&')}$`

/** Runs one file. Answers how many of its journeys passed, and which failed. */
const runFile = async (file, { scratch, browser, client, pattern }) => {
  const report = join(scratch, `${file.replaceAll('/', '-')}.json`)
  rmSync(report, { force: true })
  const code = await run(
    'node',
    [
      '--import=tsx',
      '--test-reporter=./scripts/test/reporter.mjs',
      ...(pattern ? [`--test-name-pattern=${pattern}`] : []),
      file,
    ],
    {
      env: { ...env, TZ: TEST_ZONE, CHROMIUM: browser, CLIENT: client, REPORT: report },
      timeout: FILE_LIMIT,
    },
  )
  const result = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : { passed: 0, failed: [] }
  if (code && !result.failed.length) result.failed.push({ file, title: `ended with code ${code}` })
  return result
}

/** Runs the files in their order, `jobs` at a time. */
const runFiles = async (files, { jobs, ...setup }) => {
  const waiting = [...files]
  const results = []
  const runNext = async () => {
    while (waiting.length) results.push(await runFile(waiting.shift(), setup))
  }
  await Promise.all(Array.from({ length: jobs }, runNext))
  return {
    passed: results.reduce((sum, { passed }) => sum + passed, 0),
    failed: results.flatMap(({ failed }) => failed),
  }
}
