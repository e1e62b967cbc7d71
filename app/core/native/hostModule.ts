import { NativeModules } from 'react-native'

const standIns: string[] = []

const tell = () => console.info(`No host application; stand-ins serve for ${standIns.join(', ')}`)

/**
 * A module that the host application registers. Where it is missing, as in a browser, the stand-in
 * serves; one line in the console says for which.
 */
export const hostModule = <T extends object>(name: string, standIn: T): T => {
  const native = NativeModules?.[name]
  if (!native && !standIns.includes(name) && standIns.push(name) === 1) setTimeout(tell, 3000)
  return native ?? standIn
}
