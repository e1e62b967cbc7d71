const { unusedProblems } = require('./findings.cjs')

const exportOf = (file: string, name: string) => ({ file, exports: [{ name }], files: [] })

test.each<[object[], string[], string[]]>([
  [[exportOf('app/a.ts', 'one')], [], ['Unused export: app/a.ts one']],
  [[exportOf('app/a.ts', 'one'), exportOf('app/a.ts', 'two')], ['app/a.ts one two'], []],
  [
    [exportOf('app/b.ts', 'one')],
    ['app/a.ts one'],
    ['Unused export: app/b.ts one', 'Needless exception: app/a.ts one'],
  ],
  [[{ file: 'app/a.ts', files: [{ name: 'app/a.ts' }] }], [], ['Unused file: app/a.ts']],
  [[{ file: 'package.json', dependencies: [{ name: 'a' }, { name: 'b' }] }], ['a'], ['Unused package: b']],
  [[exportOf('server/tips/a.ts', 'tipEndpoints')], [], []],
  [[exportOf('app/tips/a.ts', 'tipPage')], [], ['Unused export: app/tips/a.ts tipPage']],
])('%j with the exceptions %j', (issues, entries, problems) => {
  expect(unusedProblems(issues, { reason: entries })).toEqual(problems)
})
