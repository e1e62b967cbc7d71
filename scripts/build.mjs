// npm run build: the browser build and the Android bundle, each only when its sources changed.
import { readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { bin, digest, install, root, runQuietly, step, unlessDone } from './run.mjs'

const SOURCES = [
  'app',
  'assets',
  'public',
  'index.ts',
  'app.json',
  'package-lock.json',
  'babel.config.js',
  'metro.config.js',
]
const TITLES = { web: 'Building the browser client', android: 'Building the Android bundle' }

/** Both flags together halve the unused code in the browser build. */
export const SMALLER = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' }

const { EXPO_PUBLIC_PAY_OFF: payments, EXPO_PUBLIC_SERVER_NAME: server = 'test' } = process.env
if (payments === 'test' && server !== 'test') {
  console.error('EXPO_PUBLIC_PAY_OFF=test takes test payments for real ones: not in a release.')
  process.exit(1)
}

/** The code that several screens share is not for the first one: the page names it, the client fetches it. */
export const deferSharedCode = folder => {
  const file = join(folder, 'index.html')
  const page = readFileSync(file, 'utf8')
  const later = page.replace(
    /<script src="([^"]*__common[^"]*)" defer><\/script>/,
    '<meta name="shared-code" content="$1" />',
  )
  writeFileSync(file, later)
}

export const build = target =>
  unlessDone(`dist/${target}/.built`, digest(SOURCES), () =>
    step(TITLES[target], async () => {
      rmSync(join(root, 'dist', target), { recursive: true, force: true })
      const args = ['export', '--platform', target, '--output-dir', `dist/${target}`]
      const { code } = await runQuietly(bin('expo'), args, SMALLER)
      if (code) process.exit(code)
      if (target === 'web') deferSharedCode(join(root, 'dist/web'))
    }),
  )

if (import.meta.url === `file://${process.argv[1]}`) {
  await install()
  const targets = process.argv.slice(2)
  for (const target of targets.length ? targets : ['web', 'android']) await build(target)
}
