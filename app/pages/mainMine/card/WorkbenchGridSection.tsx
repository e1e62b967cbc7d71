import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import type { GridEntry } from '../gridEntry'
import type { MineOperations } from '../mineData'
import { CARD_WIDTH, WorkbenchCard } from './WorkbenchCard'
import { WorkbenchGridItem } from './WorkbenchGridItem'

interface Props {
  title: string
  link?: string
  onPress?: () => void
  rows: GridEntry[][]
  navigate: MineOperations['navigate']
  columns?: number
  /** Under the rows. */
  foot?: ReactNode
  /** A hairline under the first row. */
  hasRule?: boolean
}

/** A card with several rows of entries. */
export function WorkbenchGridSection({ rows, navigate, columns = 4, hasRule = true, ...card }: Props) {
  return (
    <WorkbenchCard {...card}>
      {rows.map((row, place) => (
        <View key={place} style={[styles.row, hasRule && place === 0 && styles.ruled]}>
          {row.map(item => (
            <WorkbenchGridItem key={item.name} item={item} navigate={navigate} width={CARD_WIDTH / columns} />
          ))}
        </View>
      ))}
    </WorkbenchCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.line, marginBottom: w1(4) },
})
