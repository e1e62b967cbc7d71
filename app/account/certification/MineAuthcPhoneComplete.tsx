import PhoneIcon from 'lucide-react-native/icons/smartphone'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useListen } from '../../core/hooks/lifetime'
import { useUser } from '../../core/hooks/useData'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { hiddenString } from '../../core/utils/texts'
import { CertBanner } from './CertBanner'

export interface MineAuthcPhoneCompleteParams {
  phoneNum?: string
}

/** The certified phone number, with the way to change it. */
export default function MineAuthcPhoneComplete({ phoneNum }: MineAuthcPhoneCompleteParams) {
  const { exitView } = useScreen()
  const phone = useUser()?.phone ?? phoneNum
  useListen('phoneNoneChange', exitView)
  return (
    <Page back title="手机认证" backgroundColor={colors.surface}>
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
      <BigButton label="更换手机号码" onPress={() => openView('MineAuthcPhone')} />
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: w1(17), paddingBottom: w1(24) },
  heading: {
    ...type.heading,
    fontWeight: '500',
    marginTop: w1(32),
    marginBottom: w1(16),
    color: colors.main,
  },
  rule: { width: w1(160), height: 0.6, backgroundColor: colors.sunken },
  number: { flexDirection: 'row', alignItems: 'center', gap: w1(6), paddingVertical: w1(16) },
  text: { ...type.heading, fontWeight: '400', color: colors.text },
})
