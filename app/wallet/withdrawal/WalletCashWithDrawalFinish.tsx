import CircleCheck from 'lucide-react-native/icons/circle-check'
import JapaneseYen from 'lucide-react-native/icons/japanese-yen'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useScreen } from '../../core/hooks/useScreen'
import { DAY, format } from '../../core/utils/dates'
import { FactLines } from '../bills/FactLines'

export interface WalletCashWithDrawalFinishParams {
  /** In yuan, like `charge` and `tax`. */
  total?: string
  charge?: string | 0
  tax?: string | 0
  cardNum?: string
}

const timeText = (time: number) => format(time, 'YYYY-MM-DD HH:mm')

/** Confirms that a withdrawal was submitted. */
export default function WalletCashWithDrawalFinish({
  total,
  charge,
  tax,
  cardNum,
}: WalletCashWithDrawalFinishParams) {
  const { exitView } = useScreen()
  const [submitted] = useState(Date.now)
  const lines: [string, string][] = []
  if (total) lines.push(['到账金额', `￥${total}`])
  if (cardNum) lines.push(['到账银行卡', cardNum])
  if (charge) lines.push(['手续费', `-￥${charge}`])
  if (tax) lines.push(['代扣税费', `-￥${tax}`])
  return (
    <Page back title="提现结果">
      <FactLines lines={[]}>
        <View style={styles.step}>
          <CircleCheck size={w1(24)} color={colors.main} />
          <View>
            <AppText style={styles.done}>提现申请已提交，等待处理</AppText>
            <AppText style={styles.time}>{timeText(submitted)}</AppText>
          </View>
        </View>
        <View style={styles.line} />
        <View style={styles.step}>
          <JapaneseYen size={w1(24)} color={colors.hint} />
          <View>
            <AppText style={type.label}>预计到账(24小时内)</AppText>
            <AppText style={styles.time}>{`${timeText(submitted + DAY)} 前`}</AppText>
          </View>
        </View>
      </FactLines>
      <FactLines lines={lines} />
      <BigButton
        label="返回"
        backgroundColor={colors.surface}
        textColor={colors.main}
        borderWidth={1}
        borderColor={colors.main}
        onPress={exitView}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: w1(12) },
  line: {
    width: 2,
    height: w1(40),
    marginLeft: w1(11),
    marginTop: -w1(24),
    marginBottom: -w1(8),
    backgroundColor: colors.line,
  },
  done: { ...type.title, color: colors.main },
  time: { ...type.note, color: colors.muted },
})
