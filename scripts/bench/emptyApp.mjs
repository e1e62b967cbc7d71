import { cpSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { SMALLER } from '../build.mjs'
import { bin, digest, root, runQuietly, step, unlessDone } from '../run.mjs'

const SOURCE = 'scripts/bench/empty'
const FOLDER = 'dist/bench/empty'

const FILES = {
  'package.json': '{"name":"empty","main":"index.tsx"}',
  'app.json': '{"expo":{"name":"empty","slug":"empty","web":{"bundler":"metro"}}}',
  'babel.config.js': "module.exports = { presets: ['babel-preset-expo'] }\n",
  // The client's own settings of the bundler, which also has to find the packages of the project above.
  'metro.config.js': `${readFileSync(join(root, 'metro.config.js'), 'utf8').replaceAll('./scripts/', '../../../scripts/')}
module.exports.watchFolders = [${JSON.stringify(join(root, 'node_modules'))}]
`,
}

/** Builds the empty app as the client is built, unless it is up to date. Answers the folder of the build. */
export const buildEmpty = async () => {
  const folder = join(root, FOLDER)
  await unlessDone(`${FOLDER}/.built`, digest([SOURCE, 'package-lock.json', 'metro.config.js']), () =>
    step('Building the empty app', async () => {
      rmSync(folder, { recursive: true, force: true })
      cpSync(join(root, SOURCE), folder, { recursive: true })
      for (const [name, text] of Object.entries(FILES)) writeFileSync(join(folder, name), text)
      const command = ['export', '--platform', 'web', '--output-dir', 'dist']
      const { code } = await runQuietly(bin('expo'), command, SMALLER, folder)
      if (code) process.exit(code)
    }),
  )
  return join(folder, 'dist')
}
