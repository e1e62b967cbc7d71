import PhoneIcon from 'lucide-react-native/icons/smartphone'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { d } from '../../core/state'
import { hiddenString } from '../../core/utils/texts'
import { BaseScreen } from '../../shell/BaseScreen'
import { CertBanner } from './CertBanner'

export interface MineAuthcPhoneCompleteParams {
  phoneNum?: string
}

/** The certified phone number, with the way to change it. */
export default class MineAuthcPhoneComplete extends BaseScreen<
  MineAuthcPhoneCompleteParams,
  { phone: string }
> {
  state = { phone: this.params.phoneNum ?? '' }

  componentDidMount() {
    this.listen('phoneChange', () => this.setState({ phone: d.user?.phone ?? '' }))
    this.listen('phoneNoneChange', this.exitView)
  }

  renderContentView() {
    const { phone } = this.state
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView="手机认证" />
        <View style={styles.content}>
          <CertBanner icon={PhoneIcon} isDone />
          <AppText style={styles.heading}>已认证的手机号码</AppText>
          <View style={styles.rule} />
          {Boolean(phone) && (
            <View style={styles.number}>
              <PhoneIcon size={w1(18)} color={colors.muted} strokeWidth={1.6} />
              <AppText style={styles.text}>{hiddenString(phone, 3, 4)}</AppText>
            </View>
          )}
          <View style={styles.rule} />
        </View>
        <BigButton label="更换手机号码" onPress={() => this.openView('MineAuthcPhone')} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { alignItems: 'center', paddingTop: w1(17), paddingBottom: w1(24) },
  heading: {
    ...type.heading,
    fontWeight: '500',
    marginTop: w1(32),
    marginBottom: w1(16),
    color: colors.main,
  },
  rule: { width: w1(160), height: 0.6, backgroundColor: '#f4f4f4' },
  number: { flexDirection: 'row', alignItems: 'center', gap: w1(6), paddingVertical: w1(16) },
  text: { ...type.heading, fontWeight: '400', color: colors.text },
})
