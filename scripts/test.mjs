// npm test: the fast check, the unit tests and the journeys in a real browser; closes with one count.
// npm test -- cart order: only the test files whose path holds one of these words.
import { mkdtempSync, readdirSync, readFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { build } from './build.mjs'
import { check } from './check.mjs'
import { chromium } from './chromium.mjs'
import { bin, env, install, root, run, runQuietly, step } from './run.mjs'

const words = process.argv.slice(2)

await install()
if (!(await step('Checking types, lint and imports', check))) process.exit(1)

const units = async () => {
  const file = join(mkdtempSync(join(tmpdir(), 'jest-')), 'result.json')
  await runQuietly(bin('jest'), ['--json', `--outputFile=${file}`, '--silent', '--passWithNoTests', ...words])
  const { numPassedTests, numFailedTests, numFailedTestSuites } = JSON.parse(readFileSync(file, 'utf8'))
  return { passed: numPassedTests, failed: Math.max(numFailedTests, numFailedTestSuites) }
}

const journeys = async () => {
  await build('web')
  const browser = await chromium()
  if (!browser) return { passed: 0, failed: 1 }
  const report = join(mkdtempSync(join(tmpdir(), 'journeys-')), 'result.tap')
  const files = readdirSync(join(root, 'e2e'))
    .filter(name => name.endsWith('.test.ts') && (!words.length || words.some(word => name.includes(word))))
    .map(name => `e2e/${name}`)
  if (!files.length) return { passed: 0, failed: 0 }
  const args = ['--import', 'tsx', '--test', '--test-concurrency=4', '--test-reporter=spec']
  args.push(
    '--test-reporter-destination=stdout',
    '--test-reporter=tap',
    `--test-reporter-destination=${report}`,
  )
  const code = await run('node', [...args, ...files], {
    env: { ...env, CHROMIUM: browser },
  })
  const count = word =>
    Number(new RegExp(`^# ${word} (\\d+)`, 'm').exec(readFileSync(report, 'utf8'))?.[1] ?? 0)
  return { passed: count('pass'), failed: count('fail') || (code ? 1 : 0) }
}

const results = [await step('Unit tests', units), await journeys()]
const sum = key => results.reduce((total, result) => total + result[key], 0)
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`)
if (!sum('passed')) console.error('No test has run.')
process.exit(sum('failed') || !sum('passed') ? 1 : 0)
