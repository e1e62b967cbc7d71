/** How a main store binds its branches to the retail prices and commissions of a source. */
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { Flag } from '../../../core/types/basics'
import { CSwitch } from '../../publish/form/controls'
import { CopartnerSpeInputArr } from '../../publish/form/numberInputs'

const HALF = Math.floor(w1(151))

interface InrewardProps {
  /** Yuan for the shared partner, and for the business partner. */
  inreward_bonus?: string
  manager_bonus?: string
  onSharedBonus: (yuan: string) => void
  onManagerBonus: (yuan: string) => void
}

export function InrewardView({
  inreward_bonus,
  manager_bonus,
  onSharedBonus,
  onManagerBonus,
}: InrewardProps) {
  return (
    <View style={styles.inputs}>
      <CopartnerSpeInputArr
        width={HALF}
        label="共享合伙人"
        value={inreward_bonus}
        onChangeText={onSharedBonus}
      />
      <CopartnerSpeInputArr
        width={HALF}
        label="事业合伙人"
        value={manager_bonus}
        onChangeText={onManagerBonus}
      />
    </View>
  )
}

interface SwitchProps extends InrewardProps {
  value: Flag
  onCheckChangeListener: (value: Flag) => void
  /** Adds the inputs of the commissions. */
  isShowBottom?: boolean
}

export function SwitchLockSubCommission({
  value,
  onCheckChangeListener,
  isShowBottom,
  ...inputs
}: SwitchProps) {
  return (
    <View>
      <CSwitch name="锁定分佣金额" value={value} onChange={onCheckChangeListener} />
      <View style={styles.under}>
        <AppText style={styles.note}>
          开启锁定分佣后，分店代理该货源后一键发布的名片商城玩法的零售价会被锁定
        </AppText>
        {isShowBottom && <InrewardView {...inputs} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  under: { gap: w1(10), paddingHorizontal: w1(16), paddingBottom: w1(14) },
  note: { ...type.note, fontSize: 13, color: colors.danger },
  inputs: { flexDirection: 'row', gap: w1(8) },
})
