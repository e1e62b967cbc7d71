import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { WebFrame } from '../../component/web/WebFrame'
import { link_promoterGuide } from '../../core/appConstants'
import { useListen } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import type { AgentParams } from './MineAgent'

const offerColors = { ground: '#0D0A11', goldLight: '#FFF1C9', gold: '#F3CF7A', goldText: '#9F7509' }

/** Presents the offer to become a personal agent. */
export default gated(function AgentUpgradeEntry({ data }: AgentParams) {
  useListen('partnerAgree', useScreen().exitView)
  const foot = (
    <Press onPress={() => openView('MineAgent', { data })} style={styles.button}>
      <GradientGround from={offerColors.goldLight} to={offerColors.gold} />
      <View>
        <AppText style={styles.label}>申请为个人代理</AppText>
      </View>
    </Press>
  )
  return (
    <Page
      back={<BackButton white />}
      title="升级为个人代理"
      barProps={{ backgroundColor: offerColors.ground, titleColor: colors.onMain, statusBarIsWhite: true }}
      backgroundColor={offerColors.ground}
      scroll={false}
      foot={foot}
    >
      <WebFrame url={link_promoterGuide} />
    </Page>
  )
})

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    width: w1(250),
    height: w1(52),
    marginVertical: w1(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    overflow: 'hidden',
  },
  label: { ...type.title, color: offerColors.goldText },
})
