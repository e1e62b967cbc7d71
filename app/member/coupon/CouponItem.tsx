import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronDownIcon, ChevronUpIcon } from '../../component/icons'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { UnfoldView } from '../../component/motion/UnfoldView'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import type { CouponRecord } from '../../core/types/coupon'
import { CouponGround, CouponStamp, couponColors } from './CouponGround'
import { couponValue } from './couponValue'

interface Props {
  data?: CouponRecord | null
  marginLeft?: number
  marginTop?: number
  /** The coupon can be selected: it has a check mark in place of its button. */
  bSelectType?: boolean
  bIsSelect?: boolean
  onPressSelect?: (coupon: CouponRecord) => void
}

const USED = 2
const SPENT = [USED, 3, 4]

/** Opens the page on which the coupon can be used. */
const use = ({ typeCode, storeCode }: CouponRecord) => {
  if (typeCode !== 'pre_charge_coupon') return touchRouterWechat(storeCode, 'home', { code: storeCode })
  openView('MemberBalanceRecharge', { merchantCode: storeCode })
}

function Facts({ data, usable }: { data: CouponRecord; usable: boolean }) {
  const [before, amount, behind] = couponValue(data)
  const value = { color: usable ? colors.main : colors.onMain }
  const note = { color: usable ? colors.hint : colors.onMain }
  return (
    <View style={styles.facts}>
      <View style={styles.row}>
        <AppText numberOfLines={1} style={[styles.name, { color: usable ? colors.text : colors.onMain }]}>
          {data.couponName}
        </AppText>
        <AppText style={[styles.sign, value]}>
          {before}
          <AppText style={[styles.value, value]}>{amount}</AppText>
          {behind}
        </AppText>
      </View>
      <View style={styles.row}>
        <AppText style={[styles.note, note]}>{[data.sTime, data.eTime].filter(Boolean).join('~')}</AppText>
        <AppText style={[styles.note, note]}>{data.typeCodeName}</AppText>
      </View>
    </View>
  )
}

function UseButton({ data, usable }: { data: CouponRecord; usable: boolean }) {
  const color = usable ? colors.main : couponColors.spentText
  return (
    <Press
      onPress={usable ? use : null}
      data={data}
      hitSlop={w1(8)}
      style={[styles.button, { borderColor: color }]}
    >
      <AppText style={[styles.buttonLabel, { color }]}>去使用</AppText>
    </Press>
  )
}

/** One coupon in a list, with its rules under it. */
export function CouponItem({
  data,
  marginLeft = w1(16),
  marginTop = w1(12),
  bSelectType = false,
  bIsSelect = false,
  onPressSelect,
}: Props) {
  const [open, setOpen] = useState(false)
  if (!data) return null
  const usable = !SPENT.includes(data.status)
  const toggleColor = usable ? colors.muted : couponColors.spentText
  const Arrow = open ? ChevronUpIcon : ChevronDownIcon
  return (
    <View style={{ marginLeft, marginTop }}>
      <Press
        onPress={bSelectType ? onPressSelect : null}
        data={data}
        guard={0}
        accessibilityRole="checkbox"
        aria-checked={bIsSelect}
        activeOpacity={0.9}
        style={styles.card}
      >
        <View style={StyleSheet.absoluteFill}>
          <CouponGround usable={usable} />
        </View>
        {data.recommendUse === 1 && (
          <View style={styles.best}>
            <AppText style={styles.bestLabel}>推荐</AppText>
          </View>
        )}
        <Facts data={data} usable={usable} />
        <View style={styles.strip}>
          <Press
            guard={0}
            hitSlop={w1(10)}
            aria-expanded={open}
            onPress={() => setOpen(!open)}
            style={styles.toggle}
          >
            <AppText style={[styles.rulesLabel, { color: toggleColor }]}>使用规则</AppText>
            <Arrow width={w1(8)} height={w1(5)} stroke={toggleColor} />
          </Press>
          {bSelectType ? (
            <SelectedMark size={w1(20)} selected={bIsSelect} />
          ) : (
            <UseButton data={data} usable={usable} />
          )}
        </View>
        {!usable && (
          <View style={styles.stamp}>
            <CouponStamp kind={data.status === USED ? 'used' : 'invalid'} />
          </View>
        )}
      </Press>
      {open && (
        <UnfoldView style={styles.rules}>
          {data.useRules?.map((rule, i) => (
            <AppText key={i} style={styles.rule}>{`${i + 1}、${rule}`}</AppText>
          ))}
        </UnfoldView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { width: w1(343), height: w1(128), zIndex: 1 },
  best: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: w1(38),
    height: w1(16),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: radius.card,
    borderBottomRightRadius: radius.card,
    backgroundColor: colors.price,
  },
  bestLabel: { fontSize: 10, lineHeight: 14, color: colors.onMain },
  facts: { flex: 1, justifyContent: 'center', paddingHorizontal: w1(16), gap: w1(4) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { maxWidth: w1(220), fontSize: 16, fontWeight: '500' },
  sign: { fontSize: 11, lineHeight: 36 },
  value: { fontSize: 28, lineHeight: 36, fontWeight: '500' },
  note: { fontSize: 10, lineHeight: 14 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: w1(36),
    paddingHorizontal: w1(16),
  },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  rulesLabel: { fontSize: 11 },
  button: {
    width: w1(56),
    height: w1(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: w1(12),
  },
  buttonLabel: { fontSize: 11 },
  stamp: { position: 'absolute', right: w1(46), top: w1(12), pointerEvents: 'none' },
  rules: {
    width: w1(343),
    marginTop: -w1(16),
    paddingTop: w1(28),
    paddingBottom: w1(12),
    paddingHorizontal: w1(16),
    gap: w1(4),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  rule: { maxWidth: w1(311), fontSize: 11, color: colors.muted },
})
