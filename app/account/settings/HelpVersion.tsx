import { StyleSheet, View } from 'react-native'
import { AppLogo } from '../../component/graphics/AppLogo'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { VERSION } from '../../core/config'
import { systemVersion } from '../../core/native/systemVersion'

/** The versions of the client and of the phone's system. */
export default function HelpVersion() {
  return (
    <Page back title="版本说明" backgroundColor={colors.surface} contentStyle={styles.content}>
      <AppLogo size={w1(80)} />
      <View style={styles.texts}>
        <AppText style={styles.text}>软件版本为：{VERSION}</AppText>
        <AppText style={styles.text}>手机系统版本为：{systemVersion}</AppText>
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: w1(72), gap: w1(28) },
  texts: { alignItems: 'center', gap: w1(8) },
  text: { ...type.body, color: colors.text },
})
