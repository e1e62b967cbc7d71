import { Dimensions } from 'react-native'

/** The page is the screen: a browser calls the monitor by that name. */
export const screenSize = (): { width: number; height: number } => Dimensions.get('window')
