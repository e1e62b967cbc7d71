import { StyleSheet, View } from 'react-native'
import { AppText } from '../component/AppText'
import { BaseScreen } from './BaseScreen'
import { navigate } from './navigator'

/** The first screen of the stack. It alone carries out navigation requests. */
export class MainTabHost extends BaseScreen {
  componentDidMount() {
    this.listen('NavView', navigate)
  }

  renderContentView() {
    return (
      <View style={styles.screen}>
        <AppText onPress={() => this.openView('KitGallery')}>汀岚云集</AppText>
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
