// npm test: the fast check, the unit tests and the journeys in a real browser; closes with one count.
// npm test -- cart order: only the test files whose path holds one of these words, without the check and
//   against the quick build. "e2e/cart" means journeys alone, "app/order" unit tests alone.
// npm test -- cart -t "is emptied": of these, only the tests whose title holds this text.
// TEST_JOBS=2: how many test files run at once.
import { mkdtempSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs'
import { availableParallelism, tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { check } from './check.mjs'
import { memory } from './memory.cjs'
import { install, root, step } from './run.mjs'
import { runJourneys } from './test/journeys.mjs'
import { runUnits } from './test/units.mjs'

const { values, positionals: words } = parseArgs({
  options: { title: { type: 'string', short: 't' } },
  allowPositionals: true,
})
const { title } = values
const isWhole = !words.length && !title

/** These files run more than stands in them: they open every route, or repeat journeys of other files. */
const RUNS_MORE = /everyRoute\/|otherForms/

/** What takes long begins first, so that no core waits for it at the end: the larger a file, the longer it takes. */
const lengthOf = file => statSync(join(root, file)).size + (RUNS_MORE.test(file) ? 1_000_000 : 0)

const named = ['app', 'server', 'scripts', 'e2e']
  .flatMap(folder => readdirSync(join(root, folder), { recursive: true }).map(name => `${folder}/${name}`))
  .filter(file => /\.test\.tsx?$/.test(file))
  .filter(file => !words.length || words.some(word => file.toLowerCase().includes(word.toLowerCase())))
// A title that is put together from a table of cases stands in no file: then all of them are asked.
const titled = title ? named.filter(file => readFileSync(join(root, file), 'utf8').includes(title)) : []
const files = (titled.length ? titled : named).sort((a, b) => lengthOf(b) - lengthOf(a))
const journeys = files.filter(file => file.startsWith('e2e/'))
const units = files.filter(file => !journeys.includes(file))

await install()
const checked =
  isWhole && step('Checking types, lint and imports', check).then(isSound => isSound || process.exit(1))

const scratch = mkdtempSync(join(tmpdir(), 'brightloom-test-'))
process.on('exit', () => rmSync(scratch, { recursive: true, force: true }))
/** A file takes a core and, with its browser, up to 2 GB. */
const room = Math.min(availableParallelism(), Math.floor(memory / 2 ** 31))
const options = {
  scratch,
  isWhole,
  jobs: Number(process.env.TEST_JOBS) || (isWhole ? Math.max(2, room) : 2),
  pattern: title?.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&'),
}

const nothing = { passed: 0, failed: [] }
const unitsDone = units.length ? runUnits(units, options) : nothing
const results = await Promise.all([
  unitsDone,
  journeys.length ? runJourneys(journeys, { ...options, unitsDone }) : nothing,
])
await checked

const passed = results.reduce((sum, result) => sum + result.passed, 0)
const failed = results.flatMap(result => result.failed)
if (failed.length) console.log('\nFailed:')
for (const test of failed) console.log(`  ${test.file}: ${test.title}`)
console.log(`\n${passed} passed, ${failed.length} failed`)
if (!passed && !failed.length) console.error('No test has run.')
process.exit(failed.length || !passed ? 1 : 0)
