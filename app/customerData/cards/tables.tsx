import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Portrait } from '../../component/media/Portrait'
import { fittedFont, w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { format } from '../../core/utils/dates'
import { look } from '../frame/look'
import { plainYuan, visitLabel } from '../rules'
import type { GoodsEntry, VisitRecord } from '../types'

interface Props {
  /** How the cells share the width. The first is set to the left, the others are centred. */
  weights: number[]
  cells: (string | number | undefined)[]
  height: number
  lines?: number
  picture?: ReactNode
}

const RECORD = [1, 4, 4.2, 1]
const GOODS = [3, 1, 1.3, 1.3]

function Row({ weights, cells, height, lines = 2, picture }: Props) {
  return (
    <View role="row" style={[styles.row, look.ruled, { height: w1(height) }]}>
      {picture && <View style={styles.picture}>{picture}</View>}
      {cells.map((cell, place) => (
        <AppText
          key={place}
          numberOfLines={lines}
          style={[styles.cell, { flex: weights[place] }, place > 0 && styles.centred]}
        >
          {cell}
        </AppText>
      ))}
    </View>
  )
}

export function RecordTitles() {
  return <Row weights={RECORD} cells={['类型', '内容', '时间', '次数']} height={36} />
}

export function RecordRow({ type, text, time, views }: VisitRecord) {
  return (
    <Row
      weights={RECORD}
      cells={[visitLabel(type), text, time && time > 0 ? format(time, 'YYYY-MM-DD HH:mm:ss') : '', views]}
      height={42}
    />
  )
}

export function GoodsTitles() {
  const first = <AppText style={styles.cell}>商品名称</AppText>
  return <Row weights={GOODS} picture={first} cells={['', '订单量', '销售金额', '分享次数']} height={36} />
}

export function GoodsRow({ headImg, title, orderCount = 0, amount, shares = 0 }: GoodsEntry) {
  const picture = <Portrait address={headImg} size={38} />
  return (
    <Row
      weights={GOODS}
      picture={picture}
      cells={[title, orderCount, plainYuan(amount), shares]}
      height={62}
      lines={3}
    />
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(14),
    backgroundColor: colors.surface,
  },
  picture: { width: w1(50) },
  cell: { fontSize: fittedFont(11), color: colors.muted },
  centred: { textAlign: 'center' },
})
