import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, radius, type } from '../../../component/theme'
import { d } from '../../../core/state'
import type { Occasion } from '../../../core/types/occasion'
import { format } from '../../../core/utils/dates'
import { toSource } from '../../../core/utils/mediaAddress'
import { common } from '../parts/common'
import { GreyLine } from '../parts/marks'
import { mosaicOf } from './rules'

interface Props {
  occasion: Occasion
  /** Portraits of its members, in place of its own picture. */
  heads?: string[]
  onPress: () => void
}

/** An occasion in a list. */
export function ClerkOccasionItem({ occasion, heads, onPress }: Props) {
  const pictures = heads?.length ? heads : [occasion.headimg].filter(Boolean)
  return (
    <Press onPress={onPress} style={[common.card, styles.row]}>
      <View style={styles.square}>
        {mosaicOf(pictures.length).map(([left, top, width, height], place) => (
          <View key={place} style={{ position: 'absolute', left: w1(left), top: w1(top) }}>
            <NetImage source={toSource(pictures[place])} width={w1(width)} height={w1(height)} />
          </View>
        ))}
      </View>
      <View style={styles.texts}>
        <AppText numberOfLines={2} style={type.title}>
          {occasion.groupName}
        </AppText>
        <View style={styles.foot}>
          {occasion.userId === d.user?.id ? (
            <Tag text="我创建的" />
          ) : (
            <Tag text="我加入的" color={colors.muted} />
          )}
          <GreyLine>{format(occasion.createdTime, 'YYYY年MM月DD日 HH:mm:ss')}</GreyLine>
        </View>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(12) },
  square: {
    width: w1(81),
    height: w1(81),
    borderRadius: radius.tag,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
  },
  texts: { flex: 1, justifyContent: 'space-between' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
