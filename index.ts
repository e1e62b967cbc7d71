import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { reportUncaughtErrors } from './app/core/native/uncaughtErrors'
import { reportError } from './app/core/reportError'
import { AppRoot } from './app/shell/AppRoot'

reportUncaughtErrors(reportError)

/** The name under which a host application starts the client. Expo's own start asks for `main`. */
AppRegistry.registerComponent('brightloom', () => AppRoot)
registerRootComponent(AppRoot)
