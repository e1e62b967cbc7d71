import { StatusBar } from 'react-native'
import { StatusBarTextColor } from './statusBarTextColor'

test('without a host application the client colours the status bar itself', () => {
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle').mockImplementation()
  StatusBarTextColor.changeStatusBarTextColor('light-content')
  expect(setBarStyle).toHaveBeenCalledWith('light-content')
})
