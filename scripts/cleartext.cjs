const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/**
 * Plain http is what the local platform speaks. Debug builds may use it by the template's own manifest, and what Gradle
 * signs only when it is meant for tests.
 */
module.exports = config =>
  withAndroidManifest(config, file => {
    const isTest = process.env.EXPO_PUBLIC_SERVER_NAME === 'test'
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults)
    application.$['android:usesCleartextTraffic'] = String(isTest)
    return file
  })
