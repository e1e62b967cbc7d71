import { writeFileSync } from 'node:fs'
import { relative } from 'node:path'
import { inspect } from 'node:util'

/** The error without the stack frames of Node and of packages. */
const explain = error => {
  const cause = error.cause ?? error
  return (cause.stack?.includes(cause.message) ? cause.stack : inspect(cause))
    .split('\n')
    .filter(line => !/^\s+at .*(node:|node_modules)/.test(line))
    .map(line => `    ${line}`)
    .join('\n')
}

/** For a file of Node's test runner: prints a line for each journey, and writes the outcome to the file in REPORT. */
export default async function* report(events) {
  const result = { passed: 0, failed: [] }
  for await (const { type, data } of events) {
    // The others are counts.
    if (type === 'test:diagnostic' && (data.file || data.message.startsWith('Error')))
      yield `    ${data.message}\n`
    if ((type !== 'test:pass' && type !== 'test:fail') || data.skip || data.details.type === 'suite') continue

    const file = relative(process.cwd(), data.file ?? data.name)
    const line = `${file}: ${data.name} (${(data.details.duration_ms / 1000).toFixed(1)} s)`
    if (type === 'test:fail') {
      result.failed.push({ file, title: data.name })
      yield `✖ ${line}\n${explain(data.details.error)}\n`
    } else {
      result.passed += 1
      yield `✔ ${line}\n`
    }
  }
  writeFileSync(process.env.REPORT, JSON.stringify(result))
}
