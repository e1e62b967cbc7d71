import { View } from 'react-native'
import { AppText } from '../component/AppText'
import { BaseScreen } from './BaseScreen'

/** Every component of the kit in its states, for developers. */
export default class KitGallery extends BaseScreen {
  renderContentView() {
    return (
      <View>
        <AppText>组件</AppText>
      </View>
    )
  }
}
