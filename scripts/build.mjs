// npm run build: the browser build and the Android bundle, each only when its sources changed.
import './envFiles.mjs'
import { existsSync, mkdirSync, renameSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { bin, digest, install, isStarted, root, runQuietly, step, unlessDone } from './run.mjs'

const SOURCES = [
  'app',
  'assets',
  'public',
  'index.ts',
  'app.json',
  'package-lock.json',
  'babel.config.js',
  'metro.config.js',
  'scripts/inlinedTexts.cjs',
  'scripts/sourceMaps.mjs',
  'scripts/splitSharedCode.mjs',
]

/** Both flags together halve the unused code in the browser build. */
export const SMALLER = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' }

const { EXPO_PUBLIC_PAY_OFF: payments, EXPO_PUBLIC_SERVER_NAME: server = 'test' } = process.env
if (payments === 'test' && server !== 'test') {
  console.error('EXPO_PUBLIC_PAY_OFF=test takes test payments for real ones: not in a release.')
  process.exit(1)
}

/** Only a release needs maps: a test build can be started anew to look closer. */
const exportTo = folder => [
  'export',
  ...['--output-dir', folder],
  ...(server === 'test' ? [] : ['--source-maps']),
]

/** Laid out like the folder `src/main` of an Android application. */
const embedIn = folder => {
  mkdirSync(join(folder, 'assets'), { recursive: true })
  return [
    'export:embed',
    ...['--entry-file', 'index.ts', '--dev', 'false', '--bytecode'],
    ...['--bundle-output', join(folder, 'assets/index.android.bundle')],
    ...['--sourcemap-output', join(folder, 'assets/index.android.bundle.map')],
    ...['--assets-dest', join(folder, 'res')],
  ]
}

const TARGETS = {
  web: { title: 'Building the browser client', platform: 'web', flags: SMALLER },
  android: { title: 'Building the Android bundle', platform: 'android', flags: SMALLER },
  host: {
    title: 'Building the bundle for a host application',
    platform: 'android',
    flags: SMALLER,
    command: embedIn,
  },
  // Tree shaking defeats Metro's cache. Without it only the changed files are compiled, for which two
  // workers are enough once the cache is warm.
  quick: {
    title: 'Building the quick browser client',
    platform: 'web',
    args: existsSync(join(root, 'dist/quick')) ? ['--max-workers', '2'] : [],
  },
}

const settings = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
)

/** Builds a target unless it is up to date, and answers its folder. */
export const build = async target => {
  const { title, platform, flags, command = exportTo, args = [] } = TARGETS[target]
  const path = server === 'test' ? `dist/${target}` : `dist/release-${target}`
  const folder = join(root, path)
  await unlessDone(`${path}/.built`, digest(SOURCES, settings), () =>
    step(title, async () => {
      // Built aside and then moved, so that two builds in one checkout do not write into each other.
      const draft = `${folder}-${process.pid}`
      process.on('exit', () => rmSync(draft, { recursive: true, force: true }))
      const { code } = await runQuietly(
        bin('expo'),
        [...command(draft), '--platform', platform, ...args],
        flags,
      )
      if (code) process.exit(code)
      // Imported late, because these need packages.
      const { takeMaps } = await import('./sourceMaps.mjs')
      const { splitIfKnown, splitSharedCode } = await import('./splitSharedCode.mjs')
      if (platform === 'web') (target === 'quick' ? splitIfKnown : splitSharedCode)(draft)
      takeMaps(draft, `${folder}-maps`)
      rmSync(folder, { recursive: true, force: true })
      renameSync(draft, folder)
    }),
  )
  return folder
}

if (isStarted(import.meta)) {
  await install()
  const targets = process.argv.slice(2)
  for (const target of targets.length ? targets : ['web', 'android']) await build(target)
}
