import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { servicesPage } from './page'

/** Writes the page anew if it is out of date. `--check` fails then, so that the change gets committed. */
const file = join(__dirname, '../../docs/services.md')
const page = servicesPage()
if (readFileSync(file, 'utf8') !== page) {
  writeFileSync(file, page)
  console.log('The calls have changed, and docs/services.md with them: commit it too.')
  if (process.argv.includes('--check')) process.exitCode = 1
}
