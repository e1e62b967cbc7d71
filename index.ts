import { registerRootComponent } from 'expo'
import { AppRoot } from './app/shell/AppRoot'
import { loadScreen } from './app/shell/screens'

// The first screen comes while the client starts; its tab asks again when it could not be had.
loadScreen('MainHome').catch(() => {})

registerRootComponent(AppRoot)
