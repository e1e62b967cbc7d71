const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins')

/** What the app's theme turns off, and the version of Android's API that has it. */
const OFF = {
  // Phones of some makers would turn all colours around in their dark mode.
  'android:forceDarkAllowed': '29',
  // Since Android 15 texts break their lines, and fields reckon their heights, in another way than React Native
  // measures them. The last word or line would be missing.
  'android:useBoundsForWidth': '35',
  'android:useLocalePreferredLineHeightForMinimum': '35',
}

module.exports = config =>
  withAndroidStyles(config, file => {
    const parent = AndroidConfig.Styles.getAppThemeGroup()
    for (const [name, targetApi] of Object.entries(OFF)) {
      const item = { add: true, parent, name, value: 'false', targetApi }
      file.modResults = AndroidConfig.Styles.assignStylesValue(file.modResults, item)
    }
    return file
  })
