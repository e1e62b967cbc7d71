import { NativeModules } from 'react-native'

/**
 * A module that the host application registers. Where it is missing, as in a browser, the stand-in
 * serves, and says so once.
 */
export const hostModule = <T extends object>(name: string, standIn: T): T => {
  const native = NativeModules?.[name]
  if (!native) console.info(`${name}: no host application, the stand-in serves`)
  return native ?? standIn
}
