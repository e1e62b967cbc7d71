import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { SCRIPTS } from '../splitSharedCode.mjs'
import { median } from './phone.mjs'

/** Compressed KB of the shared file, for which the start-up and the first tap wait. */
const LIMIT = 200

const scriptsOf = folder => {
  const files = readdirSync(join(folder, SCRIPTS)).map(name => ({
    name,
    size: Math.ceil(gzipSync(readFileSync(join(folder, SCRIPTS, name))).length / 1000),
  }))
  const page = readFileSync(join(folder, 'index.html'), 'utf8')
  const first = files.filter(({ name }) => page.includes(`src="${SCRIPTS}/${name}"`))
  return {
    first: first.reduce((sum, { size }) => sum + size, 0),
    shared: files.find(({ name }) => name.startsWith('__common')),
    lazy: files.filter(({ name }) => !page.includes(name)).sort((a, b) => b.size - a.size),
  }
}

/** Reports the compressed sizes of the builds' scripts. Answers whether the shared file is within its limit. */
export const reportSizes = ({ client, empty }) => {
  const { first, shared, lazy } = scriptsOf(client)
  console.table({
    'first script': { 'KB, compressed': first },
    'first script of the empty app': { 'KB, compressed': scriptsOf(empty).first },
    'shared file': { 'KB, compressed': shared.size, limit: LIMIT },
    [`median of ${lazy.length} lazy files`]: { 'KB, compressed': median(lazy.map(({ size }) => size)) },
    [`largest: ${lazy[0].name.split('-')[0]}`]: { 'KB, compressed': lazy[0].size },
  })
  return shared.size <= LIMIT
}
