import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { SMALLER } from '../build.mjs'
import { bin, digest, root, runQuietly, step, unlessDone } from '../run.mjs'
import { splitSharedCode } from '../splitSharedCode.mjs'

const CLIENT = ['app', 'assets', 'public', 'index.ts', 'app.json', 'babel.config.js', 'scripts']
const EMPTY = ['scripts/bench/empty']

/** How many routes the client will have in the end; generated screens fill up the number until then. */
const ROUTES = 400

/** The client's own settings of the bundler, which also has to find the packages of the project above. */
const metroConfig = settings => `${settings}
module.exports.watchFolders = [${JSON.stringify(join(root, 'node_modules'))}]
`

const screen = name => `import { View } from 'react-native'
import { AppText } from '../component/text/AppText'
import { BaseScreen } from '../shell/BaseScreen'

export default class ${name} extends BaseScreen {
  state = { rows: Array.from({ length: 20 }, (_, i) => ({ id: i, title: '${name} ' + i })) }
  renderContentView() {
    return <View>{this.state.rows.map(row => <AppText key={row.id}>{row.title}</AppText>)}</View>
  }
}
`

const extend = (file, start, more) => {
  const code = readFileSync(file, 'utf8')
  if (!code.includes(start)) throw new Error(`${start} is not in ${file}`)
  writeFileSync(file, code.replace(start, `${start}\n${more}`))
}

const fillUpRoutes = folder => {
  const tables = readdirSync(join(folder, 'app'), { recursive: true }).filter(name =>
    name.endsWith('routes.ts'),
  )
  const built = tables.flatMap(
    name => readFileSync(join(folder, 'app', name), 'utf8').match(/: route[<(]/g) ?? [],
  )
  const names = Array.from({ length: Math.max(2, ROUTES - built.length) }, (_, i) => `Generated${i}`)
  mkdirSync(join(folder, 'app/generated'))
  for (const name of names) writeFileSync(join(folder, `app/generated/${name}.tsx`), screen(name))
  const rows = names.map(name => `  ${name}: route(() => import('../generated/${name}')),`)
  extend(join(folder, 'app/shell/routes.ts'), 'shellRoutes = {', rows.join('\n'))
  // The one that is measured lies a tap away from the home tab.
  extend(join(folder, 'app/shell/prefetch.ts'), 'NEAR = [', `'${names[1]}',`)
}

const exportWeb = async folder => {
  const { code } = await runQuietly(
    bin('expo'),
    ['export', '--platform', 'web', '--output-dir', 'dist'],
    SMALLER,
    folder,
  )
  if (code) process.exit(code)
  splitSharedCode(join(folder, 'dist'))
}

/** Builds a variant beside the client and answers the folder of its browser build. */
const variant = async (name, sources, fill) => {
  const folder = join(root, 'dist/bench', name)
  await unlessDone(`dist/bench/${name}/.built`, digest([...sources, 'package-lock.json']), () =>
    step(`Building ${name}`, async () => {
      rmSync(folder, { recursive: true, force: true })
      mkdirSync(folder, { recursive: true })
      fill(folder)
      writeFileSync(
        join(folder, 'metro.config.js'),
        metroConfig(readFileSync(join(root, 'metro.config.js'), 'utf8')),
      )
      await exportWeb(folder)
    }),
  )
  return join(folder, 'dist')
}

export const buildClient = () =>
  variant('client', CLIENT, folder => {
    for (const path of CLIENT.filter(one => existsSync(join(root, one)))) {
      cpSync(join(root, path), join(folder, path), { recursive: true })
    }
    writeFileSync(join(folder, 'package.json'), '{"name":"client","main":"index.ts"}')
    fillUpRoutes(folder)
  })

export const buildEmpty = () =>
  variant('empty', EMPTY, folder => {
    cpSync(join(root, EMPTY[0]), folder, { recursive: true })
    writeFileSync(join(folder, 'package.json'), '{"name":"empty","main":"index.tsx"}')
    writeFileSync(
      join(folder, 'app.json'),
      '{"expo":{"name":"empty","slug":"empty","web":{"bundler":"metro"}}}',
    )
    writeFileSync(join(folder, 'babel.config.js'), "module.exports = { presets: ['babel-preset-expo'] }\n")
  })
