const { AndroidConfig, withAndroidManifest, withMainActivity } = require('expo/config-plugins')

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

const ANCHOR = 'class MainActivity : ReactActivity() {\n'

/**
 * Android's scroll views throw at some touches with several fingers, which would close the app. Those in dialogs and
 * sheets still can: each has a window of its own, whose touches do not come by here.
 */
const TOUCHES = `  override fun dispatchTouchEvent(event: android.view.MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (error: IllegalArgumentException) {
      true
    }

`

/**
 * Android 12 and 13 hand the start picture over to an activity that listens for its end, as `expo-splash-screen` does,
 * and may close the app meanwhile when somebody comes back to that picture. What the activity says when it resumes
 * counts: without a listener the system takes the picture away itself.
 */
const START_PICTURE = `  override fun onResume() {
    if (Build.VERSION.SDK_INT in 31..33) splashScreen.clearOnExitAnimationListener()
    super.onResume()
  }

`

/**
 * When the cropper cannot read or write a picture it answers 204, at which `expo-image-picker` closes the app
 * (expo/expo 48011). So the client hears that the user has left the cropper.
 */
const CROPPER = `  override fun onActivityResult(requestCode: Int, resultCode: Int, data: android.content.Intent?) {
    val hasFailed = resultCode == 204 && data?.hasExtra("CROP_IMAGE_EXTRA_RESULT") == true
    if (hasFailed) {
      android.widget.Toast.makeText(this, "无法裁剪这张图片，请换一张", android.widget.Toast.LENGTH_LONG).show()
    }
    super.onActivityResult(requestCode, if (hasFailed) RESULT_CANCELED else resultCode, data)
  }

`

const METHODS = TOUCHES + START_PICTURE + CROPPER

const withMethods = config =>
  withMainActivity(config, file => {
    const { contents } = file.modResults
    if (contents.includes(METHODS)) return file
    if (!contents.includes(ANCHOR)) throw new Error(`MainActivity has no ${ANCHOR}`)
    file.modResults.contents = contents.replace(ANCHOR, ANCHOR + METHODS)
    return file
  })

module.exports = config =>
  withAndroidManifest(withMethods(config), file => {
    // The client is drawn from left to right, also on a phone in Arabic or Uyghur.
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(file.modResults)
    application.$['android:supportsRtl'] = 'false'
    // Many libraries say otherwise, which would end the build.
    application.$['tools:replace'] = 'android:supportsRtl,android:usesCleartextTraffic'
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(file.modResults)
    const handled = activity.$['android:configChanges'].split('|')
    activity.$['android:configChanges'] = [...new Set([...handled, ...CHANGES])].join('|')
    activity.property = [KEEPS_ORIENTATION]
    return file
  })
