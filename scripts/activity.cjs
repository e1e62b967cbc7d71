const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/**
 * Changes that the activity handles itself, beside those of the template. For every other one Android builds it anew,
 * and whoever stands in a form or in a live room is back at the home: when a keyboard or a scanner connects, or the
 * size of texts changes.
 */
const CHANGES = [
  'navigation',
  'touchscreen',
  'locale',
  'layoutDirection',
  'fontScale',
  'fontWeightAdjustment',
  'density',
  'colorMode',
]

/** On large displays Android 16 would turn the client with the hand, whatever it has locked. */
const KEEPS_ORIENTATION = {
  $: {
    'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
    'android:value': 'true',
  },
}

module.exports = config =>
  withAndroidManifest(config, file => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(file.modResults)
    const handled = activity.$['android:configChanges'].split('|')
    activity.$['android:configChanges'] = [...new Set([...handled, ...CHANGES])].join('|')
    activity.property = [KEEPS_ORIENTATION]
    return file
  })
