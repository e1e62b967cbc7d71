import ShareIcon from 'lucide-react-native/icons/share'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Divider } from '../../component/layout/Divider'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { WebFrame } from '../../component/web/WebFrame'
import { licenseTemplate_n } from '../../core/appConstants'
import { shareContentToWx } from '../../core/share/shareContentToWx'

const TITLE = '委托收款授权书'

const forward = () =>
  shareContentToWx({ shareType: 'Url', title: `${TITLE}.pdf`, webpageUrl: licenseTemplate_n })

/** The template of the authorisation letter, to be forwarded and printed. */
export default function LicenseTemplate() {
  return (
    <Page back title={TITLE} scroll={false} backgroundColor={colors.surface}>
      <View style={styles.ground}>
        <View style={styles.paper}>
          <WebFrame url={licenseTemplate_n} />
        </View>
      </View>
      <Divider />
      <Press onPress={forward} guard={2000} style={styles.button}>
        <ShareIcon size={w1(20)} color={colors.text} strokeWidth={1.6} />
        <AppText style={styles.label}>转发文档</AppText>
      </Press>
    </Page>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, paddingHorizontal: w1(16), paddingTop: w1(16), backgroundColor: colors.page },
  paper: { flex: 1, backgroundColor: colors.surface },
  button: { height: w1(48), alignItems: 'center', justifyContent: 'center', gap: w1(2) },
  label: { fontSize: 11, color: colors.text },
})
