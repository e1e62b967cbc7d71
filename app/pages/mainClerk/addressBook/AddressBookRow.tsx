import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { Tag } from '../../../component/text/Tag'
import { colors, radius } from '../../../component/theme'
import type { AddressBookEntry } from '../calls'
import { common } from '../parts/common'
import { exchangeTexts, roleLabel } from '../parts/labels'
import { GreyLine, NameText } from '../parts/marks'

export const BOOK_ROW_HEIGHT = w1(120)

/** A collected card, with the state of the exchange that the user has offered for it. */
export function AddressBookRow({
  data,
  onPress,
}: {
  data: AddressBookEntry
  onPress: (entry: AddressBookEntry) => void
}) {
  const exchange = exchangeTexts(data.status)
  return (
    <Press testID="book-row" data={data} onPress={onPress} style={styles.row}>
      <View style={styles.person}>
        <Portrait address={data.headimg} size={44} />
        <View style={common.texts}>
          <View style={[common.line, styles.apart]}>
            <NameText>{data.name || '******'}</NameText>
            {exchange && (
              <Tag
                text={exchange.badge}
                color={exchange.isBlue ? colors.onMain : colors.muted}
                ground={exchange.isBlue ? colors.main : colors.sunken}
              />
            )}
          </View>
          <GreyLine>{[data.tagName, data.lookEachOther && data.phone].filter(Boolean).join(' · ')}</GreyLine>
          <View style={common.line}>
            <Tag text={roleLabel(data.role)} color={colors.muted} />
            <Tag text={`团队人数：${data.memberCount ?? 0}`} color={colors.muted} />
          </View>
        </View>
      </View>
      <GreyLine>{exchange?.line}</GreyLine>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    height: BOOK_ROW_HEIGHT - w1(8),
    justifyContent: 'space-between',
    marginTop: w1(8),
    marginHorizontal: w1(10),
    paddingHorizontal: w1(12),
    paddingVertical: w1(10),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  person: { flexDirection: 'row', gap: w1(10) },
  apart: { justifyContent: 'space-between' },
})
