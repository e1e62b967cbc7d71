import { readdirSync, readFileSync } from 'node:fs'
import { join, sep } from 'node:path'
import { root } from '../run.mjs'
import { borderProblems } from './rules.cjs'

/** Prints what breaks the import rules of app/, and tells whether all is well. */
export const checkBorders = () => {
  const app = join(root, 'app')
  const sources = readdirSync(app, { recursive: true })
    .filter(file => /\.tsx?$/.test(file))
    .map(file => [file.replaceAll(sep, '/'), readFileSync(join(app, file), 'utf8')])
  const problems = borderProblems(Object.fromEntries(sources))
  for (const problem of problems) console.error(`${problem}\n`)
  return problems.length === 0
}
