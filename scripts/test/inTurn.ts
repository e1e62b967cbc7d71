// Runs one file of journeys after another, as long as the parent process names one.
import { AsyncResource } from 'node:async_hooks'
import { once } from 'node:events'
import { test } from 'node:test'
// What it does before and after each test has to be known before the first one.
import { hasBrowser } from '../../e2e/person'

/** What this file's own test is called. */
const [, , name] = process.argv

/** Ends a file that hangs. Each journey has a shorter limit of its own, in e2e/person.ts. */
const FILE_LIMIT = 15 * 60_000

const watchdog = setTimeout(() => process.exit(1), FILE_LIMIT).unref()
// Playwright, which also listens, ends the browser alone.
process.once('SIGTERM', () => process.exit(1))

/**
 * A test that loads tests. Node's runner ends as soon as no test waits, and takes what a test hands to it for a part
 * of that test; bound to the start of the process, it is one more test in the row.
 */
const loadNext = AsyncResource.bind(async () => {
  watchdog.refresh()
  // Without a browser every further journey would fail. Another process takes them over.
  if (!hasBrowser()) return process.disconnect()
  process.send?.('next')
  const [file] = await once(process, 'message')
  if (!file) return process.disconnect()
  require(file)
  test(name, loadNext)
})

test(name, loadNext)
