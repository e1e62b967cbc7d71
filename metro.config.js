const { createHash } = require('node:crypto')
const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { memory } = require('./scripts/memory.cjs')
const { refusal } = require('./scripts/refusal.cjs')

// Gradle bundles with the first of these commands, or takes what the second has bundled, and signs the result.
const isSigned = {
  'export:embed': true,
  'run:android': process.env.NODE_ENV === 'production',
}[process.argv[2]]
const refused = isSigned && refusal(process.env)
if (refused) throw new Error(refused)

const config = getDefaultConfig(__dirname)

// By default there is one for each core or two, and each takes up to half a gigabyte.
config.maxWorkers = Math.min(config.maxWorkers, Math.max(1, Math.floor(memory / 2 ** 29)))

// Route samples are for tests: a build fails if the client imports one.
config.resolver.blockList = [config.resolver.blockList ?? [], /\.samples\.ts$/].flat()

// In a release, `x.release.ts` takes the place of `x.ts`. Stand-ins, galleries and demos are hidden from the
// bundler, so the build fails if the client still imports one.
if ((process.env.EXPO_PUBLIC_SERVER_NAME ?? 'test') !== 'test') {
  const app = join(__dirname, 'app').replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')
  config.resolver.sourceExts.unshift('release.ts', 'release.tsx')
  config.resolver.blockList.push(
    new RegExp(`^${app}.*([sS]tand[iI]n|[/\\\\](gallery|demo)[/\\\\]).*(?<!\\.release)\\.tsx?$`),
  )
}

// A module runs when it is first used, not when the client starts.
const options = config.transformer.getTransformOptions
config.transformer.getTransformOptions = async (...all) => {
  const own = await options?.(...all)
  return { ...own, transform: { ...own?.transform, inlineRequires: true } }
}

// All checkouts on a machine share Metro's cache, which knows a module by its own content alone. What else gets
// compiled into modules has to be in the key: files and settings.
const key = createHash('sha1').update(require('./scripts/inlinedTexts.cjs'))
for (const name of Object.keys(process.env).sort()) {
  if (name.startsWith('EXPO_PUBLIC_')) key.update(`${name}=${process.env[name]}`)
}
config.cacheVersion = `${config.cacheVersion} ${key.digest('hex')}`

// In a browser `Animated` brings React Native's own long lists along. Nothing uses them by that way, and the first
// screen would wait for their code.
const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && /^\.\/components\/Animated(Flat|Section)List$/.test(name)
    ? { type: 'empty' }
    : (resolve ?? context.resolveRequest)(context, name, platform)

module.exports = config
