import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { startErrorLog } from './app/core/native/errorLog'
import { AppRoot } from './app/shell/AppRoot'

startErrorLog()

/** The name under which a host application starts the client. Expo's own start asks for `main`. */
AppRegistry.registerComponent('brightloom', () => AppRoot)
registerRootComponent(AppRoot)
