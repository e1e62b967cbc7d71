import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { look } from '../frame/look'
import { Badge } from './Badge'
import { FIGURE_ROW, type Figure, FigureGrid } from './FigureGrid'

interface Props {
  picture?: string
  name?: string
  note?: string
  /** At the right end of the card's head. */
  end?: ReactNode
  /** Place in a ranking, from 0. The first three carry a badge. */
  place?: number
  rows: Figure[][]
  onPress?: () => void
}

export const personCardHeight = (rows: number): number => w1(78 + rows * FIGURE_ROW)

/** A partner, an agent, a customer or a branch, with its figures. */
export function PersonCard({ picture, name, note, end, place, rows, onPress }: Props) {
  return (
    <Press
      testID="person-card"
      onPress={onPress}
      style={[styles.card, look.ruled, { height: personCardHeight(rows.length) }]}
    >
      <View style={styles.head}>
        <View style={styles.portrait}>
          <Portrait address={picture} size={48} round />
          {place !== undefined && place < 3 && (
            <View style={styles.rank}>
              <Badge text={`TOP ${place + 1}`} light={place > 0} />
            </View>
          )}
        </View>
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={type.strong}>
            {name}
          </AppText>
          <AppText numberOfLines={2} style={look.note}>
            {note}
          </AppText>
        </View>
        {end}
      </View>
      <FigureGrid rows={rows} />
    </Press>
  )
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.surface },
  head: { ...look.row, height: w1(72), paddingHorizontal: w1(12) },
  portrait: { width: w1(54), alignItems: 'center' },
  rank: { marginTop: -w1(12) },
  texts: { flex: 1, gap: w1(3) },
})
