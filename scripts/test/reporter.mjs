import { writeFileSync } from 'node:fs'
import { relative } from 'node:path'
import { inspect } from 'node:util'

/** The name of the test that loads the next file. */
export const NEXT_FILE = 'the next file'

/** The error without the stack frames of Node and of packages. */
const explain = error => {
  const cause = error.cause ?? error
  return (cause.stack?.includes(cause.message) ? cause.stack : inspect(cause))
    .split('\n')
    .filter(line => !/^\s+at .*(node:|node_modules)/.test(line))
    .map(line => `    ${line}`)
    .join('\n')
}

const fileOf = ({ file, name = '' }) => relative(process.cwd(), file ?? name)

/**
 * For Node's test runner: prints a line for each journey, and writes the outcome to the file in REPORT, after each
 * journey what there is of it.
 */
export default async function* report(events) {
  const result = { passed: 0, failed: [], isWhole: false }
  const write = () => writeFileSync(process.env.REPORT, JSON.stringify(result))
  for await (const { type, data } of events) {
    // The others are counts.
    if (type === 'test:diagnostic' && (data.file || data.message.startsWith('Error'))) {
      yield `    ${data.message}\n`
      // It came after its journey had passed.
      if (data.message.startsWith('Error'))
        result.failed.push({ file: fileOf(data), title: data.message.split('\n')[0] })
    }
    if ((type !== 'test:pass' && type !== 'test:fail') || data.skip || data.details.type === 'suite') continue
    if (type === 'test:pass' && data.name === NEXT_FILE) continue

    const file = fileOf(data)
    const line = `${file}: ${data.name} (${(data.details.duration_ms / 1000).toFixed(1)} s)`
    if (type === 'test:fail') {
      result.failed.push({ file, title: data.name })
      yield `✖ ${line}\n${explain(data.details.error)}\n`
    } else {
      result.passed += 1
      yield `✔ ${line}\n`
    }
    write()
  }
  result.isWhole = true
  write()
}
