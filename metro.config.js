const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when it is first used, not when the client starts.
const options = config.transformer.getTransformOptions
config.transformer.getTransformOptions = async (...all) => {
  const own = await options?.(...all)
  return { ...own, transform: { ...own?.transform, inlineRequires: true } }
}

module.exports = config
