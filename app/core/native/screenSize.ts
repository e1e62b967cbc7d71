import { Dimensions } from 'react-native'

/** The whole screen in points, system bars included. */
export const screenSize = (): { width: number; height: number } => Dimensions.get('screen')
