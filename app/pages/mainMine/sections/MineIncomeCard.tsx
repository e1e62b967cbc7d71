import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import type { SettlementSum } from '../../../core/calls/enterprise'
import { knownYuan, UNKNOWN } from '../../../core/utils/money'
import { Figure } from '../card/Figure'
import { WorkbenchCard } from '../card/WorkbenchCard'
import { section } from '../section'

/** What the user has earned; leads to the wallet. */
export const MineIncomeCard = section(
  ['merchantData', 'settlementSum', 'redPoints', 'navigate'],
  function MineIncomeCard({ merchantData, settlementSum, redPoints, navigate }) {
    if (!merchantData.myIncome) return null
    const {
      order_waiting,
      order_pending,
      OutstandingOrdersIncome = 0,
      bankCards,
    }: SettlementSum = settlementSum
    const pending = order_pending === undefined ? undefined : order_pending + OutstandingOrdersIncome
    return (
      <Press guard={0} activeOpacity={0.9} onPress={() => navigate({ key: 'MineWallet' })}>
        <WorkbenchCard title="我的收益" link="进入收益" hasDot={Number(redPoints['红点-我的收益'] ?? 0) > 0}>
          <View style={styles.row}>
            <Figure label="可提现金额" value={knownYuan(order_waiting)} unit="元" />
            <Figure label="未审核/未到账" value={knownYuan(pending)} unit="元" />
            <Figure label="银行卡" value={bankCards ?? UNKNOWN} />
          </View>
        </WorkbenchCard>
      </Press>
    )
  },
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', paddingBottom: w1(8) } })
