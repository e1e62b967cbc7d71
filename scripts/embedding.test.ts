import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { OPEN_EVENT_TYPES, ORDER_TYPES, PLAIN_TYPES } from '../app/core/types/pushes'
import { SIGNATURES } from '../e2e/routes/fakeHost'

const page = readFileSync('docs/embedding.md', 'utf8')

const KINDS: Record<string, string> = {
  String: 'text',
  Double: 'number',
  Boolean: 'boolean',
  ReadableMap: 'record',
  ReadableArray: 'record',
}

const argumentsOf = (list: string) =>
  list ? list.split(', ').map(one => KINDS[one.split(': ')[1]] ?? 'callback') : []

test('the page for hosts has the methods that a host is called with, and their arguments', () => {
  const modules = page.slice(page.indexOf('\n## Modules'), page.indexOf('\n## Views'))
  const described = [...modules.matchAll(/`(\w+)\(([^)]*)\)`/g)]
    .filter(([, name]) => !['success', 'failure', 'callback'].includes(name))
    .map(([, name, list]) => [name, argumentsOf(list)])
  const called = Object.values(SIGNATURES).flatMap(methods =>
    Object.entries(methods).map(([name, kinds]) => [
      name,
      kinds.map(kind => (typeof kind === 'object' ? 'record' : kind)),
    ]),
  )
  expect(Object.fromEntries(described)).toEqual({
    ...Object.fromEntries(called),
    changeStatusBarTextColor: ['text'],
  })
  for (const name of Object.keys(SIGNATURES)) expect(modules).toContain(`\`${name}\``)
})

test('the page for hosts has all pushes that the client acts on', () => {
  const pushes = page.slice(page.indexOf('\n### Pushes'), page.indexOf('\n### Commands'))
  const missing = [...OPEN_EVENT_TYPES, ...ORDER_TYPES, ...PLAIN_TYPES].filter(
    type => !pushes.includes(`\`${type}\``),
  )
  // This one has no listener.
  expect(missing).toEqual(['gift'])
})

test('the page for platforms has the result codes on which the client acts', () => {
  const code = readdirSync('app', { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!\.test)\.tsx?$/.test(file))
    .map(file => readFileSync(join('app', file), 'utf8'))
    .join('\n')
  const compared = [...code.matchAll(/resultCode [!=]== (?:'(.+?)'|(\w+))/g)].map(
    ([, text, name]) => text ?? new RegExp(`const ${name} = '(.+)'`).exec(code)?.[1],
  )
  const requests = readFileSync('docs/requests.md', 'utf8')
  // The client itself gives these, when WeChat has not paid and when no answer has come.
  expect(compared.filter(one => !requests.includes(`\`${one}\``))).toEqual(['wechat.error', 'http.error'])
})

test('the example of settings and the page for hosts have every setting; a release knows which hold samples', () => {
  const code = ['config', 'call', 'appConstants']
    .map(name => readFileSync(`app/core/${name}.ts`, 'utf8'))
    .join()
  const example = readFileSync('.env.example', 'utf8')
  const named = (text: string, name: RegExp) =>
    [...new Set([...text.matchAll(name)].map(([, one]) => one))].sort()
  const used = named(code, /process\.env\.EXPO_PUBLIC_(\w+)/g)
  expect(named(example, /^#EXPO_PUBLIC_(\w+)=.+ {2}# ./gm)).toEqual(used)
  const rows = page
    .slice(page.indexOf('\n## Settings'))
    .match(/^\| `.+? \|/gm)!
    .join()
  expect(named(rows, /`([A-Z_\d]+)`/g)).toEqual(expect.arrayContaining(used))
  const samples = code.match(/EXPO_PUBLIC_\w+ \?\? '[^'/]+'/g)!.map(one => one.replace(/ \?\? '(.+)'/, '=$1'))
  const [, listed] = example.split('\n\n')
  expect(listed.match(/EXPO\S+/g)!.sort()).toEqual(samples.filter(one => !one.includes('SERVER_NAME')).sort())
})

test("a build links the page's example of a host", () => {
  const folder = mkdtempSync(join(tmpdir(), 'host-'))
  try {
    for (const [, path, content] of page.matchAll(/^`(modules\/.+)`\n\n```\w+\n([\s\S]+?)```$/gm)) {
      mkdirSync(dirname(join(folder, path)), { recursive: true })
      writeFileSync(join(folder, path), content)
    }
    const linked = execFileSync(
      'node_modules/.bin/expo-modules-autolinking',
      ['react-native-config', join(folder, 'modules'), '--platform', 'android', '--json'],
      { encoding: 'utf8' },
    )
    expect(JSON.parse(linked).dependencies.host.platforms.android).toMatchObject({
      packageImportPath: 'import com.example.host.HostPackage;',
      packageInstance: 'new HostPackage()',
    })
  } finally {
    rmSync(folder, { recursive: true })
  }
})
