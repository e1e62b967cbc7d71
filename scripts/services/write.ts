import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { listFieldsModule } from './lists'
import { servicesPage } from './page'

const FILES = {
  'docs/services.md': servicesPage,
  'app/core/listFields.ts': listFieldsModule,
}

/** Writes the files anew that are out of date. `--check` fails then, so that the change gets committed. */
for (const [name, write] of Object.entries(FILES)) {
  const file = join(__dirname, '../..', name)
  const text = write()
  if (readFileSync(file, 'utf8') === text) continue
  writeFileSync(file, text)
  console.log(`The calls have changed, and ${name} with them: commit it too.`)
  if (process.argv.includes('--check')) process.exitCode = 1
}
