import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { encode } from '@jridgewell/sourcemap-codec'

const { takeMaps } = require('./sourceMaps.mjs')
const { SCRIPTS, splitIfKnown, splitSharedCode } = require('./splitSharedCode.mjs')

const folder = mkdtempSync(join(tmpdir(), 'maps-'))
const build = join(folder, 'web')
const maps = join(folder, 'web-maps')
afterAll(() => rmSync(folder, { recursive: true }))

/** A script as Metro writes it, one module a line. Each comes from the line with the number of its id. */
const write = (name: string, modules: Record<number, string>) => {
  const ids = Object.keys(modules).map(Number)
  const code = ids.map(id => `__d(function(){throw ${id}},${id},${modules[id]});`)
  const link = `//# sourceMappingURL=${SCRIPTS}/${name}.map`
  writeFileSync(join(build, SCRIPTS, name), [...code, link].join('\n'))
  const map = {
    version: 3,
    sources: ids.map(id => `/app/${id}.ts`),
    names: [],
    mappings: encode(ids.map((id, at) => [[0, at, id - 1, 0]])),
  }
  writeFileSync(join(build, SCRIPTS, `${name}.map`), JSON.stringify(map))
}

const bundle = () => {
  rmSync(build, { recursive: true, force: true })
  mkdirSync(join(build, SCRIPTS), { recursive: true })
  const tags = ['__common-0.js', 'index-0.js'].map(name => `<script src="${SCRIPTS}/${name}" defer></script>`)
  writeFileSync(join(build, 'index.html'), tags.join('\n'))
  write('index-0.js', { 7: `{"0":8,"paths":{"8":"${SCRIPTS}/Screen-0.js"}}` })
  write('Screen-0.js', { 8: '[10]' })
  write('__common-0.js', { 9: '[]', 10: '[]' })
}

test('a stack of a browser release leads to the sources, with maps that are not shipped', () => {
  bundle()
  splitSharedCode(build)
  takeMaps(build, maps)

  const files = readdirSync(join(build, SCRIPTS))
  const screen = files.find(name => name.startsWith('Screen'))!
  const lines = readFileSync(join(build, SCRIPTS, screen), 'utf8')
    .trim()
    .split('\n')
  const stack = lines.map((_, at) => `at open (${screen}:${at + 1}:20)`).join('\n')
  const read = execFileSync('node_modules/.bin/metro-symbolicate', [maps], { input: stack, encoding: 'utf8' })
  expect(read.match(/\/app\/\d+.ts:\d+/g)).toEqual(['/app/8.ts:8', '/app/10.ts:10'])
  expect(files.filter(name => name.endsWith('.map'))).toEqual([])
  expect(lines.join()).not.toContain('sourceMappingURL')
})

test.each([
  [`${SCRIPTS}/index-0.js`, '__d(', 'define('],
  [`${SCRIPTS}/Screen-0.js`, '[10]', 'new Set([10])'],
  ['index.html', '__common', 'shared'],
])(
  'a developer keeps what the bundler has written to %s in a new form; a release is refused',
  (name, old, now) => {
    bundle()
    const file = join(build, name)
    writeFileSync(file, readFileSync(file, 'utf8').replace(old, now))
    const written = () =>
      readdirSync(build, { recursive: true, withFileTypes: true })
        .filter(one => one.isFile())
        .map(one => [one.name, readFileSync(join(one.parentPath, one.name), 'utf8')])
    const before = written()
    expect(() => splitSharedCode(build)).toThrow('unknown form')
    const said = jest.spyOn(console, 'warn').mockReturnValue()
    splitIfKnown(build)
    expect(said.mock.lastCall![0]).toMatch(/^The client keeps .* unknown form.*$/)
    expect(written()).toEqual(before)
  },
)
