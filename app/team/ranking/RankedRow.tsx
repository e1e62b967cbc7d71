import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, type } from '../../component/theme'
import { look } from '../look'
import { RankBadge } from './RankBadge'

interface Props {
  headimg?: string
  name?: string
  /** Lines under the name. */
  notes?: (string | undefined)[]
  facts: (string | false)[]
  index?: number
  /** The row is a line of a white panel, not a card of its own. */
  flat?: boolean
  activeOpacity?: number
  onPress?: () => void
}

/** A person in any of the team's lists. */
export function RankedRow({ headimg, name, notes = [], facts, index, flat, ...press }: Props) {
  const figures = (
    <View style={styles.facts}>
      {facts.filter(Boolean).map(fact => (
        <AppText key={String(fact)} style={styles.fact}>
          {fact}
        </AppText>
      ))}
    </View>
  )
  return (
    <Press {...press} style={flat ? styles.line : [look.card, styles.card]}>
      <View style={styles.person}>
        <Portrait address={headimg} />
        <View style={styles.texts}>
          <View style={look.row}>
            <AppText numberOfLines={1} style={[styles.name, !flat && look.fill]}>
              {name}
            </AppText>
            <RankBadge index={index} />
          </View>
          {notes.filter(Boolean).map(note => (
            <AppText key={note} numberOfLines={1} style={look.note}>
              {note}
            </AppText>
          ))}
          {flat && figures}
        </View>
      </View>
      {!flat && figures}
    </Press>
  )
}

const styles = StyleSheet.create({
  card: { marginTop: w1(10), marginHorizontal: pageMargin },
  line: { paddingVertical: w1(10), borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  person: { flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  texts: { flex: 1, gap: w1(2) },
  name: { ...type.strong, flexShrink: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: w1(16) },
  fact: { ...type.note, color: colors.text },
})
