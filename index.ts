import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { AppRoot } from './app/shell/AppRoot'

/** The name under which a host application starts the client. Expo's own start asks for `main`. */
AppRegistry.registerComponent('brightloom', () => AppRoot)
registerRootComponent(AppRoot)
