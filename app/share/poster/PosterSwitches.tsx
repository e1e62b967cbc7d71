import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { SwitchButton } from '../../component/inputs/SwitchButton'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

export interface Printed {
  showName: boolean
  showPhone: boolean
  onlyGoods: boolean
}

const LABELS: Record<keyof Printed, string> = {
  showName: '显示姓名',
  showPhone: '显示电话',
  onlyGoods: '只显示商品',
}

interface Props {
  /** Null without a business card: there is nothing of it to print. */
  printed: Printed | null
  onSwitch: (change: Partial<Printed>) => void
  /** How many goods the user has chosen. */
  goods: number
  onChooseGoods: () => void
}

/** Switches for what is printed on a poster, and the way to its goods. */
export function PosterSwitches({ printed, onSwitch, goods, onChooseGoods }: Props) {
  return (
    <View style={styles.rows}>
      {printed && (
        <View style={styles.switches}>
          {(Object.keys(LABELS) as (keyof Printed)[]).map(key => (
            <View key={key} style={styles.switch}>
              <SwitchButton
                label={LABELS[key]}
                state={printed[key] ? 1 : 0}
                buttonWidth={w1(42)}
                buttonHeight={w1(24)}
                borderRadius={w1(12)}
                onCheckChangeListener={isOn => onSwitch({ [key]: isOn })}
              />
              <AppText style={styles.label}>{LABELS[key]}</AppText>
            </View>
          ))}
        </View>
      )}
      <Press onPress={onChooseGoods} style={styles.goods}>
        <AppText style={type.body}>选择海报商品</AppText>
        <View style={styles.chosen}>
          <AppText style={styles.label}>{goods ? `已选${goods}件` : '默认'}</AppText>
          <ChevronRightIcon stroke={colors.hint} />
        </View>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { flex: 1, justifyContent: 'center', gap: w1(14), paddingHorizontal: w1(16) },
  switches: { flexDirection: 'row', justifyContent: 'space-around' },
  switch: { alignItems: 'center', gap: w1(6) },
  label: { ...type.note, color: colors.muted },
  goods: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: w1(40),
    paddingHorizontal: w1(14),
    borderRadius: 8,
    backgroundColor: colors.sunken,
  },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
})
