import { act, fireEvent, screen } from '@testing-library/react-native'
import { Image } from 'react-native'

const SIZE = { nativeEvent: { source: { width: 1, height: 1 } } }

/** For tests: lets the pictures in captured views load, which Jest never does. */
export const showPictures = (): Promise<void> =>
  act(async () => {
    for (const picture of screen.UNSAFE_queryAllByType(Image)) fireEvent(picture, 'load', SIZE)
  })
