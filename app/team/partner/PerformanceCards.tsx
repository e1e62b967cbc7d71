import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { SHARED_PARTNER } from '../../core/types/card'
import { Figures } from '../Figures'
import { look } from '../look'
import type { PartnerPerformance, SalesFigures } from '../types'

const NOTHING: Required<SalesFigures> = { brokerage: 0, orderAmount: 0, orderCount: 0 }

interface Props {
  partner?: PartnerPerformance
  role?: number
  /** The first word of the titles. */
  whose: '我' | 'TA'
  /** Formats an amount in fen. */
  money: (fen: number) => string
}

/** The totals of a partner and his people, then the two apart; a shared partner has the totals only. */
export function PerformanceCards({ partner, role, whose, money }: Props) {
  const own = { ...NOTHING, ...partner?.selfData }
  const theirs = { ...NOTHING, ...partner?.subData }
  const sections = [
    [`${whose}的业绩`, own],
    [`${whose}的合伙人`, theirs],
  ] as const
  return (
    <>
      <View style={[look.card, styles.score]}>
        <Figures
          light
          figures={[
            ['累计销售额(元)', money(own.orderAmount + theirs.orderAmount)],
            ['累计销售(单)', own.orderCount + theirs.orderCount],
            ['提成(元)', money(own.brokerage + theirs.brokerage)],
          ]}
        />
      </View>
      {role !== SHARED_PARTNER && (
        <View style={look.card}>
          {sections.map(([title, { orderAmount, orderCount, brokerage }]) => (
            <Fragment key={title}>
              <AppText style={styles.chip}>{title}</AppText>
              <Figures
                figures={[
                  ['累计销售额（元）', money(orderAmount)],
                  ['销售订单（单）', orderCount],
                  ['提成（元）', money(brokerage)],
                ]}
              />
            </Fragment>
          ))}
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  score: { paddingHorizontal: w1(4), backgroundColor: colors.main },
  chip: {
    ...type.note,
    alignSelf: 'flex-start',
    paddingHorizontal: w1(10),
    paddingVertical: w1(3),
    borderRadius: radius.pill,
    color: colors.onMain,
    backgroundColor: colors.text,
  },
})
