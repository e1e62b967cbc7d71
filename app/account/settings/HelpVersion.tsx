import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { AppLogo } from '../../component/graphics/AppLogo'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { VERSION } from '../../core/config'
import { systemVersion } from '../../core/native/systemVersion'
import { BaseScreen } from '../../shell/BaseScreen'

/** Which client runs on what. */
export default class HelpVersion extends BaseScreen {
  renderContentView() {
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView="版本说明" />
        <View style={styles.content}>
          <AppLogo size={w1(80)} />
          <View style={styles.texts}>
            <AppText style={styles.text}>软件版本为：{VERSION}</AppText>
            <AppText style={styles.text}>手机系统版本为：{systemVersion}</AppText>
          </View>
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { alignItems: 'center', paddingTop: w1(72), gap: w1(28) },
  texts: { alignItems: 'center', gap: w1(8) },
  text: { ...type.body, color: colors.text },
})
