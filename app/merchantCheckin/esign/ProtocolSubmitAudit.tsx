import Hourglass from 'lucide-react-native/icons/hourglass'
import { StyleSheet, View } from 'react-native'
import { FormPage } from '../../component/form/FormPage'
import { Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

/** Says that the signer's identity is under audit. */
export default function ProtocolSubmitAudit() {
  return (
    <FormPage title="详情" back>
      <Section>
        <View style={styles.body}>
          <View style={styles.badge}>
            <Hourglass size={w1(36)} color={colors.main} strokeWidth={1.5} />
          </View>
          <AppText style={type.title}>审核中</AppText>
          <AppText style={[type.body, { color: colors.muted }]}>
            信息已提交正在审核，审核通过后即可签约
          </AppText>
        </View>
      </Section>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', paddingVertical: w1(48), gap: w1(12) },
  badge: { padding: w1(22), borderRadius: radius.pill, backgroundColor: colors.sunken },
})
