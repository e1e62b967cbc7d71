import Headphones from 'lucide-react-native/icons/headphones'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { hotline, serviceQQs, serviceWechats } from '../../core/appConstants'
import { dialHotline } from '../../core/routing/phone'

const LINES = [
  `客服热线:${hotline}`,
  `客服微信号:${serviceWechats.join('、')}`,
  `客服QQ号:${serviceQQs.join('、')}`,
]

/** How to reach the platform's people. */
export default function CustomerServicePage() {
  return (
    <FormPage back title="客服">
      <View style={styles.head}>
        <View style={styles.disc}>
          <Headphones size={w1(36)} color={colors.main} strokeWidth={1.5} />
        </View>
      </View>
      <Card>
        {LINES.map(line => (
          <AppText key={line} selectable style={styles.line}>
            {line}
          </AppText>
        ))}
      </Card>
      <BigButton label="拨打客服热线" onPress={dialHotline} />
    </FormPage>
  )
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', paddingVertical: w1(24) },
  disc: { padding: w1(22), borderRadius: radius.pill, backgroundColor: `${colors.main}14` },
  line: { ...type.label, color: colors.text, padding: w1(16) },
})
