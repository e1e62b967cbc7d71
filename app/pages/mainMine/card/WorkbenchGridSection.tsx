import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import type { GridEntry } from '../gridEntry'
import type { MineOperations } from '../mineData'
import { CARD_WIDTH, WorkbenchCard } from './WorkbenchCard'
import { WorkbenchGridItem } from './WorkbenchGridItem'

interface Props {
  titleName: string
  subName?: string
  handle?: () => void
  /** Rows of entries. */
  iconArray: GridEntry[][]
  iconNavRouter: MineOperations['navRouter']
  column?: number
  /** Stands under the rows. */
  bottomView?: ReactNode
  /** A hairline under the first row. */
  isShowLineView?: boolean
}

/** A card with several rows of entries. */
export function WorkbenchGridSection({
  iconArray,
  iconNavRouter,
  column = 4,
  isShowLineView = true,
  ...card
}: Props) {
  return (
    <WorkbenchCard {...card}>
      {iconArray.map((row, place) => (
        <View key={place} style={[styles.row, isShowLineView && place === 0 && styles.ruled]}>
          {row.map(item => (
            <WorkbenchGridItem
              key={item.name}
              item={item}
              navRouter={iconNavRouter}
              iconWidth={CARD_WIDTH / column}
            />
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
