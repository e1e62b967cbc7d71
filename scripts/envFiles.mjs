// What stands in `.env` and its like counts for a build as if it stood in the environment. Expo reads the same files
// only when it bundles, which is too late for the checks before, and for telling whether a build is up to date.
import { join } from 'node:path'
import { parseProjectEnv } from '@expo/env'

const { env } = parseProjectEnv(join(import.meta.dirname, '..'), { mode: 'production', silent: true })
for (const name in env) process.env[name] ??= env[name]
