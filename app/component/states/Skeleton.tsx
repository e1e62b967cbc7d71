import type { ReactNode } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'
import { times } from '../../core/utils/lists'
import { EndlessMove } from '../motion/EndlessMove'
import { cellWidth, w1 } from '../screenScale'
import { colors, pageMargin, radius } from '../theme'

interface BoneProps {
  width?: DimensionValue
  height?: number
  /** Corner radius. */
  round?: number
}

/** One grey piece of a placeholder. */
export function Bone({ width = '100%', height = w1(14), round = radius.tag }: BoneProps) {
  return <View style={{ width, height, borderRadius: round, backgroundColor: colors.line }} />
}

/** Lets the placeholder inside fade in and out while the content loads. */
export function Skeleton({ children }: { children: ReactNode }) {
  return (
    <EndlessMove testID="skeleton" move={['opacity', 1, 0.45]} duration={1400} returns>
      {children}
    </EndlessMove>
  )
}

interface RowsProps {
  count?: number
  /** Side of a row's picture in points. */
  picture?: number
  /** Each row is a white card. */
  areCards?: boolean
}

/** The placeholder of a list whose rows have a picture. */
export function SkeletonRows({ count = 6, picture = w1(48), areCards = false }: RowsProps) {
  return (
    <Skeleton>
      {times(count, i => (
        <View key={i} style={[styles.row, areCards && styles.rowCard]}>
          <Bone width={picture} height={picture} round={radius.control} />
          <View style={styles.texts}>
            <Bone width="55%" />
            <Bone width="85%" height={w1(10)} />
          </View>
        </View>
      ))}
    </Skeleton>
  )
}

/** The placeholder of a grid of cards with a picture above the texts. */
export function SkeletonCards({ count = 6, columns = 2 }: { count?: number; columns?: number }) {
  return (
    <Skeleton>
      <View style={styles.grid}>
        {times(count, i => (
          <View key={i} style={[styles.cell, { width: cellWidth(columns) }]}>
            <View style={styles.card}>
              <View style={styles.picture} />
              <View style={styles.cardTexts}>
                <Bone width="90%" />
                <Bone width="45%" />
              </View>
            </View>
          </View>
        ))}
      </View>
    </Skeleton>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12), padding: w1(16) },
  rowCard: {
    marginHorizontal: pageMargin,
    marginTop: w1(10),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: w1(10) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: w1(12) },
  cell: { padding: w1(4) },
  card: { borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.surface },
  picture: { aspectRatio: 1, backgroundColor: colors.line },
  cardTexts: { gap: w1(8), padding: w1(10) },
})
