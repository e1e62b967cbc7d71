import { ListCell } from '../lists/ListCell'
import { w1 } from '../screenScale'
import { colors } from '../theme'

interface Props {
  title: string
  onPress: () => void
}

/** A row of a card that leads further. */
export function MenuRow(props: Props) {
  return <ListCell {...props} padding={w1(16)} fontSize={16} arrowStroke={colors.hint} />
}
