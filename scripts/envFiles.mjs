// What stands in `.env` and its like counts for a build as if it stood in the environment. Expo reads the same files
// only when it bundles, which is too late for the checks before, and for telling whether a build is up to date.
// This also runs before the packages are there, so it takes nothing from them.
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { parseEnv } from 'node:util'

/** In Expo's order: what an earlier file sets, a later one does not change. */
const FILES = ['.env.production.local', '.env.local', '.env.production', '.env']

for (const file of FILES.map(name => join(import.meta.dirname, '..', name)).filter(existsSync)) {
  for (const [name, value] of Object.entries(parseEnv(readFileSync(file, 'utf8')))) {
    // Only Expo puts other settings in place of their names.
    if (name.startsWith('EXPO_PUBLIC_') && !value.includes('$')) process.env[name] ??= value
  }
}
