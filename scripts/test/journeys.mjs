import { cpSync, existsSync, readFileSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { build } from '../build.mjs'
import { chromium } from '../chromium.mjs'
import { env, root, run } from '../run.mjs'
import { NEXT_FILE } from './reporter.mjs'
import { secondTry } from './secondTry.mjs'
import { TEST_ZONE } from './timeZone.mjs'

/** This file hands journeys of others to Node's test runner, which then knows them already: it gets a process alone. */
const CHANGES_RUNNER = /otherForms/

/**
 * Builds the client and runs these files, until `unitsDone` only half as many at once. Answers how many passed, and
 * which failed.
 */
export const runJourneys = async (files, { scratch, jobs, pattern, isWhole, unitsDone }) => {
  const browser = await chromium({ light: true })
  if (browser === null) return { passed: 0, failed: [{ file: 'e2e', title: 'no Chromium' }] }

  // The journeys get a copy, so that another build in this checkout does not take their files away.
  const client = join(scratch, 'client')
  cpSync(await build(isWhole ? 'web' : 'quick'), client, { recursive: true })

  const setup = { scratch, browser, client }
  const result = await runFiles(files, { ...setup, jobs, pattern, unitsDone })
  if (!isWhole) return result
  return secondTry(result, (file, title) => runFiles([file], { ...setup, jobs: 1, pattern: title }))
}

/**
 * Runs this file and then waiting ones, all in one process: it loads the platform, the browser and the client only
 * once. Answers how many journeys passed, and which failed.
 */
const runInTurn = async (first, waiting, { scratch, browser, client, pattern }) => {
  const report = join(scratch, `${first.replaceAll('/', '-')}.json`)
  rmSync(report, { force: true })
  let file = first
  let hasBegun = false
  const sendNext = child => {
    const next = hasBegun ? !CHANGES_RUNNER.test(file) && waiting.shift() : first
    hasBegun = true
    file = next || file
    child.send(next ? join(root, next) : '')
  }
  const code = await run(
    'node',
    [
      '--import=tsx',
      '--test-reporter=./scripts/test/reporter.mjs',
      ...(pattern ? [`--test-name-pattern=${pattern}`, `--test-name-pattern=^${NEXT_FILE}$`] : []),
      'scripts/test/inTurn.ts',
      NEXT_FILE,
    ],
    {
      env: { ...env, TZ: TEST_ZONE, CHROMIUM: browser, CLIENT: client, REPORT: report },
      stdio: ['inherit', 'inherit', 'inherit', 'ipc'],
      onMessage: sendNext,
    },
  )
  const { passed, failed, isWhole } = existsSync(report)
    ? JSON.parse(readFileSync(report, 'utf8'))
    : { passed: 0, failed: [] }
  // Its browser may have died before the first file, and a process that ends early may do so with code 0.
  if (!hasBegun || !isWhole || (code && !failed.length))
    failed.push({ file, title: `ended with code ${code}` })
  return {
    passed,
    failed: failed.map(test => (test.title === NEXT_FILE ? { file, title: 'cannot be loaded' } : test)),
  }
}

/** Runs the files in their order, `jobs` at a time once the unit tests have ended. */
const runFiles = async (files, { jobs, unitsDone, ...setup }) => {
  const waiting = [...files]
  const results = []
  await Promise.all(
    Array.from({ length: jobs }, async (_, i) => {
      if (i % 2) await unitsDone
      while (waiting.length) results.push(await runInTurn(waiting.shift(), waiting, setup))
    }),
  )
  return {
    passed: results.reduce((sum, { passed }) => sum + passed, 0),
    failed: results.flatMap(({ failed }) => failed),
  }
}
