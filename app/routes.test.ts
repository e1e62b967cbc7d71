import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { emit } from './core/events'
import { changeView, openView } from './core/routing/open'
import { routes } from './routes'

// The one screen that the tables import at once; only its row matters here.
jest.mock('./home/MainHome', () => () => null)

// Read from the sources, because a name given twice leaves no trace once the tables are merged.
const rows = readdirSync(__dirname, { recursive: true, encoding: 'utf8' })
  .filter(file => /routes\.ts$/i.test(file))
  .flatMap(file => {
    const source = readFileSync(join(__dirname, file), 'utf8')
    return [...source.matchAll(/(\w+): (?:route|firstRoute)[<(]/g)].map(([, name]) => ({ name, file }))
  })

test('no route name is given twice', () => {
  expect(rows.filter(row => rows.some(other => other !== row && other.name === row.name))).toEqual([])
})

test("every row of a feature's table is gathered in app/routes.ts", () => {
  expect(new Set(Object.keys(routes))).toEqual(new Set(rows.map(row => row.name)))
})

/** Never run: `npm run check` fails if the compiler accepts one of these. */
function _refusedByTheCompiler() {
  // @ts-expect-error A misspelt name.
  openView('Logn')
  // @ts-expect-error A misspelt name.
  changeView('login')
  // @ts-expect-error A misspelt name.
  emit('NavView', { func: 'navigate', name: 'Logn' })
  // @ts-expect-error The parameters are left out.
  openView('ExpressDetail')
  // @ts-expect-error A required parameter is left out.
  changeView('ExpressDetail', {})
  // @ts-expect-error The parameters are left out.
  emit('NavView', { func: 'navigateAuto', name: 'ExpressDetail' })
  // @ts-expect-error A misspelt parameter.
  openView('MineResetPassword', { fone: '1' })
  const misspelt = { phone: '1', fone: '1' }
  // @ts-expect-error A misspelt parameter beside a right one, in a variable.
  openView('MineResetPassword', misspelt)
}
