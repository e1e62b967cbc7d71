import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useListen } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { promoterIncomeApi } from '../promoterIncomeApi'
import { BankCardTile } from './BankCardTile'

/** The bank card to which the enterprise's promotion income is paid. It is entered with the qualification (资质认证). */
export default function MineMerchantBankCard() {
  const { data: card, status, reload, refresh } = useAnswer(() => promoterIncomeApi.merchantBankCard())
  const screen = useScreen()
  // What was handed in on the screen above may name another card: after a failure the former one must not stay.
  useListen('IdCardCertSuccess', () => (screen.isOnTop ? refresh() : reload()))
  return (
    <Page back title="企业银行卡" status={status} onRetry={reload} contentStyle={styles.content}>
      {card ? <BankCardTile data={card} /> : <EmptyView noticeString="还没有企业银行卡" />}
      <AppText style={styles.note}>企业的推广收益将提现到资质认证时填写的银行卡</AppText>
      <BigButton
        label={card ? '查看资质认证' : '前去认证'}
        onPress={() => openView('AuthcPromoterIdentity')}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { gap: w1(12), paddingTop: w1(16) },
  note: { ...type.note, textAlign: 'center', color: colors.muted },
})
