const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/** Only test builds may use plain http, which is what the local platform speaks. */
module.exports = config =>
  withAndroidManifest(config, file => {
    const isTest = (process.env.EXPO_PUBLIC_SERVER_NAME ?? 'test') === 'test'
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults)
    application.$['android:usesCleartextTraffic'] = String(isTest)
    return file
  })
