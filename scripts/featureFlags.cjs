const { withMainApplication } = require('expo/config-plugins')

const ANCHOR = 'loadReactNative(this)\n'

/**
 * When a field in a scroll view gets the focus, React Native searches the tree of all views for the next one. JavaScript
 * may replace that tree meanwhile, and the app closes. Only keys of a hardware keyboard need this search, to reach views
 * that a list has clipped.
 *
 * `loadReactNative` has just set these same defaults, and React Native's plain `override` throws the second time.
 */
const FLAGS = `    com.facebook.react.internal.featureflags.ReactNativeFeatureFlags.dangerouslyForceOverride(
      object : com.facebook.react.internal.featureflags.ReactNativeNewArchitectureFeatureFlagsDefaults() {
        override fun enableCustomFocusSearchOnClippedElementsAndroid() = false
      }
    )
`

module.exports = config =>
  withMainApplication(config, file => {
    const { contents } = file.modResults
    if (contents.includes(FLAGS)) return file
    if (!contents.includes(ANCHOR)) throw new Error(`MainApplication has no ${ANCHOR}`)
    file.modResults.contents = contents.replace(ANCHOR, ANCHOR + FLAGS)
    return file
  })
