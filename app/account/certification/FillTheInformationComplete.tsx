import DoneIcon from 'lucide-react-native/icons/circle-check'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { exit } from '../../core/routing/open'

/** Confirms that something was submitted for review. */
export default function FillTheInformationComplete({ title = '实名认证' }: { title?: string }) {
  return (
    <Page back title={title} backgroundColor={colors.surface} contentStyle={styles.content}>
      <DoneIcon size={w1(45)} color={colors.main} strokeWidth={1.5} />
      <AppText style={styles.title}>提交成功</AppText>
      <AppText style={styles.note}>审核结果会通过系统推送通知您</AppText>
      <Press onPress={exit} style={styles.button}>
        <AppText style={styles.label}>返回</AppText>
      </Press>
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: w1(70) },
  title: { marginTop: w1(16), fontSize: 22, fontWeight: '500', color: colors.main },
  note: { marginTop: w1(8), fontSize: 14, color: colors.muted },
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
