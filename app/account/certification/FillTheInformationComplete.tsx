import DoneIcon from 'lucide-react-native/icons/circle-check'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { BaseScreen } from '../../shell/BaseScreen'

/** Confirms that something was submitted for review. */
export default class FillTheInformationComplete extends BaseScreen {
  renderContentView() {
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView="实名认证" />
        <View style={styles.content}>
          <DoneIcon size={w1(45)} color={colors.main} strokeWidth={1.5} />
          <AppText style={styles.title}>提交成功</AppText>
          <AppText style={styles.note}>审核结果会通过系统推送通知您</AppText>
          <Press onPress={this.exitView} style={styles.button}>
            <AppText style={styles.label}>返回</AppText>
          </Press>
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { alignItems: 'center', paddingTop: w1(70) },
  title: { marginTop: w1(16), fontSize: 22, fontWeight: '500', color: colors.main },
  note: { marginTop: w1(8), fontSize: 14, color: '#808080' },
  button: {
    width: w1(104),
    height: w1(32),
    marginTop: w1(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: w1(16),
    borderColor: colors.main,
  },
  label: { fontSize: 12, color: colors.main },
})
