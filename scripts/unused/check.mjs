import { bin, runQuietly } from '../run.mjs'
import { exceptions } from './exceptions.mjs'
import { unusedProblems } from './findings.cjs'

/** Prints the files, exports and packages that nothing uses, and tells whether there are none. */
export const checkUnused = async () => {
  const { code, output } = await runQuietly(bin('knip'), ['--cache', '--reporter=json', '--no-exit-code'])
  if (code !== 0) return false
  // Node's warnings may stand around the report.
  const report = output.split('\n').find(line => line.startsWith('{"issues"'))
  const problems = report
    ? unusedProblems(JSON.parse(report).issues, exceptions)
    : [`knip gave no report: ${output}`]
  if (!problems.length) return true
  console.error(
    `${problems.join('\n')}\n  Remove it, or correct the list in scripts/unused/exceptions.mjs.\n`,
  )
  return false
}
