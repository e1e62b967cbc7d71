import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { CLOUD_URL, IM_URL, ORDER_URL, REMOTE_URL, VIP_URL } from '../../app/core/call'
import { rows } from './tables'

/** Written by hand, so that a slip in a table shows. A service may have several names. */
const fixed = readFileSync(join(__dirname, 'fixed.txt'), 'utf8').trim().split('\n')

test('every service with a fixed place is asked for there, by its name', () => {
  const misplaced = fixed.filter(line => {
    const [verb, path, ...names] = line.split(/ +/)
    return !rows.some(row => row.verb === verb && row.path === path && names.includes(row.name))
  })
  expect(misplaced).toEqual([])
  expect(fixed).toHaveLength(163)
})

test('every path begins with a root', () => {
  const roots = [REMOTE_URL, ORDER_URL, CLOUD_URL, IM_URL, `${VIP_URL}/vip`]
  expect(rows.filter(({ path }) => !roots.some(root => path.startsWith(`${root}/`)))).toEqual([])
})
