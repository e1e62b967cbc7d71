// Metro puts every module that two lazy files need into one shared file, for which the start-up and the first
// tap wait, and which would grow with every feature. This step keeps only the widely used modules there. Each
// lazy file gets its own copy of the others that it needs; Metro's runtime ignores a second definition.
import { createHash } from 'node:crypto'
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { joinMaps, readMap, readScript } from './sourceMaps.mjs'

export const SCRIPTS = '/_expo/static/js/web'

/** A module stays in the shared file if at least this share of the lazy files need it. */
const WIDELY_USED = 1 / 20

/** How Metro ends a module: its id, then the ids that it imports, with the addresses of the lazy ones. */
const MODULE_END = /\},(\d+),(\[[\w,]*\]|\{(?:"\d+":\w+,)*"paths":\{[^{}]*\}\})\);$/m

/**
 * The modules of a script. `code` is all of a module's text, which began at line `from` of the script, for its `map`;
 * `imports` leaves out those with an address.
 */
const modulesOf = file => {
  const map = readMap(file)
  const modules = []
  let from = 0
  for (const code of readScript(file).split(/^(?=__d\()/m)) {
    if (code.startsWith('__d(')) {
      const [, id, imported] = code.match(MODULE_END) ?? []
      if (!id) throw new Error(`Metro has written a module in an unknown form: …${code.slice(-200)}`)
      const { paths = {}, ...ids } = JSON.parse(imported)
      const imports = Object.values(ids).filter(other => other !== null && !(other in paths))
      modules.push({ id: Number(id), code: `${code.trimEnd()}\n`, ids, paths, imports, map, from })
    }
    from += code.split('\n').length - 1
  }
  return modules
}

/** The ids of a lazy module and of all that it imports, without those of the first script. */
const needsOf = (id, lazyModules) => {
  const needs = new Set([id])
  for (const one of needs) {
    for (const other of lazyModules.get(one).imports) if (lazyModules.has(other)) needs.add(other)
  }
  return [...needs]
}

/** Cuts the scripts of a browser build anew. The page only names the shared file; the client fetches it. */
export const splitSharedCode = folder => {
  const page = readFileSync(join(folder, 'index.html'), 'utf8')
  const [sharedTag, shared] = page.match(/<script src="([^"]*__common[^"]*)" defer><\/script>/) ?? []
  const [, main] = page.match(/<script src="([^"]*\/index-[^"]*)"/) ?? []
  if (!shared || !main) throw new Error('The page names its scripts in an unknown form.')
  const modulesAt = address => modulesOf(join(folder, address))
  const addresses = readdirSync(join(folder, SCRIPTS))
    .map(name => `${SCRIPTS}/${name}`)
    .filter(address => address.endsWith('.js') && !address.includes('metro-runtime'))
  const mainModules = modulesAt(main)
  if (!mainModules.length) throw new Error('Metro has written modules in an unknown form.')
  const lazy = addresses.filter(address => address !== main).flatMap(address => modulesAt(address))
  const lazyModules = new Map(lazy.map(module => [module.id, module]))

  // A screen that another one embeds lay in the shared file and had no address. Now it needs one.
  for (const module of mainModules) {
    const embedded = module.imports.filter(id => lazyModules.has(id))
    if (!embedded.length) continue
    for (const id of embedded) module.paths[id] = `${SCRIPTS}/embedded${id}-${'0'.repeat(32)}.js`
    const map = JSON.stringify({ ...module.ids, paths: module.paths })
    module.code = module.code.replace(MODULE_END, `},${module.id},${map});`)
  }

  const entries = new Map([...mainModules, ...lazy].flatMap(module => Object.entries(module.paths)))
  const files = [...entries].map(([id, address]) => ({ address, needs: needsOf(Number(id), lazyModules) }))
  const users = new Map()
  for (const id of files.flatMap(file => file.needs)) users.set(id, (users.get(id) ?? 0) + 1)
  const isShared = id => users.get(id) >= Math.max(2, files.length * WIDELY_USED)
  const modulesFor = ids => ids.map(id => lazyModules.get(id))
  const scripts = [
    [main, mainModules],
    [shared, modulesFor([...users.keys()].filter(isShared))],
    ...files.map(({ address, needs }) => [address, modulesFor(needs.filter(id => !isShared(id)))]),
  ].map(([address, modules]) => [address, modules.map(module => module.code).join(''), modules])

  // Browsers keep a script for good, so its name must change with its content. One hash serves for all.
  const hash = createHash('md5')
  for (const [, code] of scripts) hash.update(code)
  const stamp = hash.digest('hex').slice(0, 12)
  const renamed = new Map(
    scripts.map(([address], i) => [
      address,
      `${SCRIPTS}/${basename(address).split('-')[0]}-${i}-${stamp}.js`,
    ]),
  )
  const rename = text => text.replace(/\/_expo\/static\/js\/web\/[^"]+/g, old => renamed.get(old) ?? old)
  for (const address of addresses) {
    rmSync(join(folder, address))
    rmSync(join(folder, `${address}.map`), { force: true })
  }
  const hasMaps = mainModules[0].map
  for (const [address, code, modules] of scripts) {
    const file = join(folder, renamed.get(address))
    writeFileSync(file, rename(code))
    if (hasMaps) writeFileSync(`${file}.map`, joinMaps(modules))
  }
  const named = page.replace(sharedTag, `<meta name="shared-code" content="${shared}" />`)
  writeFileSync(join(folder, 'index.html'), rename(named))
}

/** For a client that only developers open: where Metro's files have got another form, they stay as they are. */
export const splitIfKnown = folder => {
  try {
    splitSharedCode(folder)
  } catch ({ message }) {
    console.warn(`The client keeps the bundler's own files, and starts slower. ${message.split(/[:.]/)[0]}.`)
  }
}
