import { existsSync, readFileSync, rmSync } from 'node:fs'
import { join, relative } from 'node:path'
import { bin, root, runQuietly, step } from '../run.mjs'
import { secondTry } from './secondTry.mjs'
import { TEST_ZONE } from './timeZone.mjs'

const failuresOf = ({ name, status, assertionResults }) => {
  if (status !== 'failed') return []
  const titles = assertionResults.filter(test => test.status === 'failed').map(test => test.fullName)
  const file = relative(root, name)
  return (titles.length ? titles : ['the file does not run']).map(title => ({ file, title }))
}

const runFiles = async (files, { scratch, jobs, pattern }) => {
  const report = join(scratch, 'units.json')
  rmSync(report, { force: true })
  const { code } = await runQuietly(
    // Most journeys wait for the build beside these, so it comes first. Builds of others come last: they have 10.
    'nice',
    [
      '-n5',
      bin('jest'),
      '--json',
      `--outputFile=${report}`,
      '--silent',
      '--verbose=false',
      `--maxWorkers=${jobs}`,
      ...(pattern ? [`--testNamePattern=${pattern}`] : []),
      '--runTestsByPath',
      ...files,
    ],
    { TZ: TEST_ZONE },
  )
  const result = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : undefined
  const failed = result?.testResults.flatMap(failuresOf) ?? []
  if (code && !failed.length) failed.push({ file: 'jest', title: `ended with code ${code}` })
  return { passed: result?.numPassedTests ?? 0, failed }
}

/** Runs these files with Jest. Answers how many tests passed, and which failed. */
export const runUnits = (files, { isWhole, ...options }) =>
  step('Unit tests', async () => {
    const result = await runFiles(files, options)
    if (!isWhole) return result
    return secondTry(result, (file, title) => runFiles([file], { ...options, jobs: 1, pattern: title }))
  })
