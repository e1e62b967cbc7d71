import { bin, runQuietly, step, where } from './run.mjs'

const WHOLE = ['chromium', 'chromium-browser', 'google-chrome']
/** Chromium without its own windows and bars, which in a journey cost as much as the client does. */
const SHELL = 'chromium-headless-shell'

/**
 * Finds a Chromium, with `light` its headless shell first; where there is none, installs Debian's if it may. Elsewhere
 * Playwright downloads a headless shell of its own, which it starts for the path "". Null where that fails too.
 */
export const chromium = async ({ light = false } = {}) => {
  const find = () => process.env.CHROMIUM || (light ? [SHELL, ...WHOLE] : WHOLE).map(where).find(Boolean)
  if (!find() && where('apt-get') && process.getuid?.() === 0) {
    await step('Installing Chromium', async () => {
      await runQuietly('apt-get', ['update'])
      await runQuietly('apt-get', ['install', '-y', 'chromium', 'fonts-noto-cjk'])
      // By itself, because older systems have no such package.
      await runQuietly('apt-get', ['install', '-y', SHELL])
    })
  }
  const found = find()
  if (found) return found
  // Asks nothing of the network when the shell is there already.
  const { code } = await runQuietly(bin('playwright-core'), ['install', 'chromium', '--only-shell'])
  if (code === 0) return ''
  console.error('The journeys need Chromium: install it, or name it in CHROMIUM.')
  return null
}
