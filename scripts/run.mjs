import { spawn, spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  realpathSync,
  statSync,
  writeFileSync,
} from 'node:fs'
import { constants } from 'node:os'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = join(dirname(fileURLToPath(import.meta.url)), '..')

/** Whether Node was started with this file, and has not only imported it. */
export const isStarted = ({ filename }) => filename === realpathSync(process.argv[1])

export const env = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' }

/** What a command has started ends with it, however it ends itself. */
const children = new Set()
const endChildren = () => {
  for (const child of children) child.kill()
}
process.on('exit', endChildren)
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.once(signal, () => process.exit(128 + constants.signals[signal]))
}

// Between npm and us stands a shell that passes no signal on: when it is gone, so is npm.
const shell = process.ppid
const isOrphan = () => process.env.npm_lifecycle_event && process.ppid !== shell
setInterval(() => isOrphan() && process.exit(1), 1000).unref()

const start = (command, args, options) => {
  const child = spawn(command, args, options)
  children.add(child.on('exit', () => children.delete(child)))
  return child
}

/** Runs a command in the project and answers its exit code. Its output shows as it comes. */
export const run = (command, args, { onMessage = () => {}, ...options } = {}) =>
  new Promise(done => {
    const child = start(command, args, { cwd: root, env, stdio: 'inherit', ...options })
    child.on('message', message => onMessage(child, message))
    child.on('exit', code => done(code ?? 1))
    child.on('error', () => done(127))
  })

/** Runs a command and keeps its output, which is shown only when it fails. */
export const runQuietly = (command, args, extra = {}, cwd = root) =>
  new Promise(done => {
    const child = start(command, args, { cwd, env: { ...env, ...extra } })
    let output = ''
    child.stdout.on('data', text => (output += text))
    child.stderr.on('data', text => (output += text))
    child.on('exit', code => {
      if (code !== 0) console.error(output)
      done({ code: code ?? 1, output })
    })
  })

export const bin = name => join(root, 'node_modules/.bin', name)

export const step = async (title, work) => {
  const from = Date.now()
  console.log(`${title} …`)
  const result = await work()
  console.log(`${title}: ${((Date.now() - from) / 1000).toFixed(1)} s`)
  return result
}

const filesBelow = path =>
  statSync(path).isDirectory()
    ? readdirSync(path)
        .sort()
        .flatMap(name => filesBelow(join(path, name)))
    : [path]

/** Names the content of files and folders, without the tests among them, and of a text beside them. */
export const digest = (paths, text = '') => {
  const hash = createHash('sha1').update(text)
  for (const path of paths
    .map(p => join(root, p))
    .filter(existsSync)
    .flatMap(filesBelow)
    .filter(file => !/\.test\.tsx?$/.test(file))) {
    hash.update(path.slice(root.length)).update(readFileSync(path))
  }
  return hash.digest('hex')
}

/** Does the work unless it was done for the same content before. */
export const unlessDone = async (mark, content, work) => {
  const file = join(root, mark)
  if (existsSync(file) && readFileSync(file, 'utf8') === content) return
  await work()
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, content)
}

const packagesIn = file => JSON.parse(readFileSync(join(root, file), 'utf8')).packages

/** npm keeps a list of what it has put into place. */
const isInstalled = () => {
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false
  const there = packagesIn('node_modules/.package-lock.json')
  return Object.entries(packagesIn('package-lock.json')).every(
    ([path, { version, optional }]) => !path || optional || there[path]?.version === version,
  )
}

/** Brings the packages that the lock file names. */
export const install = async () => {
  if (isInstalled()) return
  await step('Installing packages', async () => {
    const { code } = await runQuietly('npm', ['ci', '--no-audit', '--no-fund'])
    if (code) process.exit(code)
  })
}

/** The full path of a command, or "" where there is none. */
export const where = command =>
  spawnSync('sh', ['-c', `command -v ${command}`], { encoding: 'utf8' }).stdout.trim()
