const { withAppBuildGradle, withGradleProperties } = require('expo/config-plugins')

const APPLY = "apply from: '../../scripts/release.gradle'\n"

const PROPERTIES = {
  // The template's 512 MB for classes are too little for a release with this many libraries.
  'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1536m',
  // The client's store. With AsyncStorage's 6 MB, the chats of some large groups fill it.
  AsyncStorage_db_size_in_MB: '50',
  // The processors of phones. The template also packs code for those of emulators into every release. For an emulator
  // `expo run:android` asks for its own.
  reactNativeArchitectures: 'armeabi-v7a,arm64-v8a',
}

const withRelease = config =>
  withAppBuildGradle(config, file => {
    if (!file.modResults.contents.includes(APPLY)) file.modResults.contents += `\n${APPLY}`
    return file
  })

module.exports = config =>
  withGradleProperties(withRelease(config), file => {
    const others = file.modResults.filter(({ key }) => !(key in PROPERTIES))
    const own = Object.entries(PROPERTIES).map(([key, value]) => ({ type: 'property', key, value }))
    file.modResults = [...others, ...own]
    return file
  })
