import { runQuietly, step, where } from './run.mjs'

/** Finds a Chromium for the journeys; where there is none, installs Debian's if it may. */
export const chromium = async () => {
  const find = () =>
    process.env.CHROMIUM || ['chromium', 'chromium-browser', 'google-chrome'].map(where).find(Boolean)
  if (!find() && where('apt-get') && process.getuid?.() === 0) {
    await step('Installing Chromium', async () => {
      await runQuietly('apt-get', ['update'])
      await runQuietly('apt-get', ['install', '-y', 'chromium', 'fonts-noto-cjk'])
    })
  }
  const found = find()
  if (!found) console.error('The journeys need Chromium: install it, or name it in CHROMIUM.')
  return found
}
