import Headset from 'lucide-react-native/icons/headset'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { Customer_NAME } from '../../core/appConstants'
import { openView } from '../../core/routing/open'
import { asEnterprise } from './checkInGate'

/** The start of the help centre, which asks whether the user is a customer or an enterprise. */
export default function ServiceIndex() {
  return (
    <Page title="客服中心" back backgroundColor={colors.surface} contentStyle={styles.content}>
      <View style={styles.picture}>
        <View style={[styles.ring, styles.outer]}>
          <View style={[styles.ring, styles.inner]}>
            <Headset size={w1(64)} color={colors.onMain} strokeWidth={1.4} />
          </View>
        </View>
      </View>
      <AppText style={type.heading}>{`欢迎进入${Customer_NAME}中心`}</AppText>
      <AppText style={styles.question}>你的身份是?</AppText>
      <BigButton type="large" label='我是"普通用户"' onPress={() => openView('ServiceCore', { type: 0 })} />
      <View style={styles.second}>
        <BigButton
          type="large"
          label='我是"入驻企业"'
          backgroundColor={colors.surface}
          textColor={colors.main}
          borderColor={colors.main}
          borderWidth={1}
          onPress={() => asEnterprise(() => openView('ServiceCore', { type: 1 }))}
        />
      </View>
      <AppText style={styles.hint}>进入角色后，右上角可以切换角色</AppText>
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingVertical: w1(40) },
  picture: { width: w1(200), height: w1(225), alignItems: 'center', justifyContent: 'center' },
  ring: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill },
  outer: { width: w1(176), height: w1(176), backgroundColor: colors.mainSoft },
  inner: { width: w1(124), height: w1(124), backgroundColor: colors.main },
  question: { ...type.body, marginTop: w1(8), marginBottom: w1(20), color: colors.muted },
  second: { marginTop: -w1(16) },
  hint: { ...type.note, color: colors.hint },
})
