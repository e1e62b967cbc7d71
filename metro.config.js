const { createHash } = require('node:crypto')
const { existsSync, readFileSync } = require('node:fs')
const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when it is first used, not when the client starts.
const options = config.transformer.getTransformOptions
config.transformer.getTransformOptions = async (...all) => {
  const own = await options?.(...all)
  return { ...own, transform: { ...own?.transform, inlineRequires: true } }
}

// The map's page takes these files in as texts, which the cache of modules does not see.
const texts = createHash('sha1')
const files = ['page.css', 'page.js'].map(name => join(__dirname, 'app/component/places', name))
for (const file of files.filter(existsSync)) texts.update(readFileSync(file))
config.cacheVersion = `${config.cacheVersion} ${texts.digest('hex')}`

module.exports = config
