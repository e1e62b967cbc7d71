import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import type { Call, CallTable } from '../../app/core/call'

const APP = join(__dirname, '../../app')

/** Tables that only stand-ins and the gallery call. */
const LOCAL = /[sS]tandIn|gallery|demo|core[\\/]calls[\\/](apple|wechat|messenger)\.ts/

const isTableFile = (file: string) =>
  /([cC]alls|core[\\/]calls[\\/]\w+)\.ts$/.test(file) && !/\.test\./.test(file) && !LOCAL.test(file)

/** The files with the tables of calls, below `app/`. */
export const tableFiles = readdirSync(APP, { recursive: true, encoding: 'utf8' }).filter(isTableFile).sort()

export interface Row extends Call {
  name: string
  file: string
}

const rowsOf = (file: string): Row[] =>
  Object.values(require(join(APP, file)) as Record<string, CallTable>)
    .filter(table => typeof table === 'object' && !Array.isArray(table))
    .flatMap(table => Object.entries(table))
    .flatMap(([name, row]) => (row?.verb ? { ...row, name, file } : []))

/** Every row that a platform has to answer. */
export const rows: Row[] = tableFiles.flatMap(rowsOf)
