// A source map leads from a stack of the client, which names lines of a script without line breaks, to the sources.
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { decode, encode } from '@jridgewell/sourcemap-codec'

/** The last lines of a script, which name its map. */
const LINKS = /(\n\/\/# \w+=\S+)+\s*$/
export const readScript = file => readFileSync(file, 'utf8').replace(LINKS, '\n')

/** The map of a script, or undefined in builds without. */
export const readMap = file => {
  if (!existsSync(`${file}.map`)) return undefined
  const map = JSON.parse(readFileSync(`${file}.map`, 'utf8'))
  return { ...map, lines: decode(map.mappings) }
}

/** The map of a script that is put together from modules of others. Each has its `map`, and begins there at line `from`. */
export const joinMaps = modules => {
  const [sources, functions, names, lines] = [[], [], [], []]
  for (const { code, map, from } of modules) {
    const newSources = {}
    const newNames = {}
    const sourceAt = old => {
      newSources[old] ??= sources.push(map.sources[old]) - 1
      functions[newSources[old]] = map.x_facebook_sources?.[old] ?? null
      return newSources[old]
    }
    const nameAt = old => {
      newNames[old] ??= names.push(map.names[old]) - 1
      return newNames[old]
    }
    const move = ([column, source, line, place, name]) => {
      if (source === undefined) return [column]
      return [column, sourceAt(source), line, place, ...(name === undefined ? [] : [nameAt(name)])]
    }
    const end = from + code.split('\n').length - 1
    for (let line = from; line < end; line++) lines.push((map.lines[line] ?? []).map(move))
  }
  return JSON.stringify({
    version: 3,
    sources,
    x_facebook_sources: functions,
    names,
    mappings: encode(lines),
  })
}

/** Moves all maps of a build into a folder of their own: whoever gets them can read the sources. */
export const takeMaps = (build, folder) => {
  const maps = readdirSync(build, { recursive: true }).filter(name => name.endsWith('.map'))
  rmSync(folder, { recursive: true, force: true })
  if (maps.length) mkdirSync(folder)
  for (const map of maps) {
    const script = join(build, map.slice(0, -'.map'.length))
    if (script.endsWith('.js')) writeFileSync(script, readScript(script))
    renameSync(join(build, map), join(folder, basename(map)))
  }
}
