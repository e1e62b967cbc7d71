import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import { checkboxProps, PickMark } from './PickMark'
import { cardRow } from './rowStyles'

interface Team {
  image?: string
  title?: string
  name?: string
  position?: string
  business?: string
  numberTeam?: number
}

interface Props {
  data?: Team | null
  index: number
  selected?: boolean
  onPress: (choice: { item: Team; index: number }) => void
}

/** The row of a card holder and his team, with a check mark. */
export function TeamPickRow({ data, index, selected = false, onPress }: Props) {
  if (!data) return null
  const { image, title, name = '', position = '', business, numberTeam = 0 } = data
  const mark = selected ? 'on' : 'off'
  return (
    <Press
      guard={0}
      {...checkboxProps(mark)}
      onPress={() => onPress({ item: data, index })}
      style={cardRow.card}
    >
      <PickMark mark={mark} />
      <Portrait address={image} size={56} />
      <View style={cardRow.texts}>
        <AppText numberOfLines={1} style={type.title}>
          {title}
        </AppText>
        <AppText numberOfLines={1} style={cardRow.note}>{`${name}·${position}`}</AppText>
        <View style={styles.line}>
          <AppText numberOfLines={1} style={cardRow.note}>
            {business}
          </AppText>
          <Tag text={`团队人数${numberTeam}人`} color={colors.muted} />
        </View>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: w1(6) } })
