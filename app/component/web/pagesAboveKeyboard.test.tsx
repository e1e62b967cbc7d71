import { act, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, Dimensions, View } from 'react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import HtmlContent from './HtmlContent'
import MineLearningHtml from './MineLearningHtml'

jest.mock('../../core/native/webPage', () => ({ WebPage: () => null }))

test.each([HtmlContent, MineLearningHtml])(
  '%p keeps the fields of its web page above the keyboard',
  Screen => {
    jest.mocked((View.prototype as View).measure).mockImplementation(answer => answer(0, 0, 375, 800, 0, 0))
    renderScreen(<Screen content={{ url: 'https://pay.example/' }} />)
    const endCoordinates = { screenY: 500, height: Dimensions.get('window').height - 500 }
    act(() => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates }))
    expect(screen.getByTestId('aboveKeyboard')).toHaveStyle({ paddingBottom: 300 })
  },
)
