import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { fen2yuan } from '../../core/utils/money'
import { getEventTypeName } from '../../core/utils/productLabels'
import { numChangeAuto } from '../../core/utils/texts'
import type { Attendee } from '../calls'

interface Props {
  data: GoodsEvent
  /** Who took part last, once that is known. */
  attendee: Attendee | null
  /** What sharing them earns, in fen. */
  reward?: number
}

/** What the goods are called, of what kind they are, and how many people bought them. */
export function GoodsHeading({ data, attendee, reward = 0 }: Props) {
  const { title, product, addressType, totalNum = 0, attendNum } = data
  const kind = getEventTypeName(product.typeCode, addressType)
  return (
    <View style={styles.block}>
      <AppText style={styles.title}>{title}</AppText>
      <View style={styles.facts}>
        {Boolean(kind) && <AppText style={styles.kind}>{kind}</AppText>}
        {reward > 0 && <AppText style={styles.reward}>分享赚¥{fen2yuan(reward, true)}</AppText>}
        {totalNum > 0 && <AppText style={styles.note}>已售 {numChangeAuto(totalNum)}</AppText>}
        <View style={styles.gap} />
        {attendee && (
          <>
            <NetImage
              source={{ uri: attendee.headimg }}
              width={w1(18)}
              height={w1(18)}
              borderRadius={w1(9)}
            />
            <AppText numberOfLines={1} style={[styles.note, styles.buyers]}>
              {attendee.nickname} 等{numChangeAuto(attendNum)}人已参与
            </AppText>
          </>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: w1(8) },
  title: { ...type.heading, lineHeight: 25, color: colors.title },
  facts: { flexDirection: 'row', alignItems: 'center', gap: w1(6), minHeight: w1(20) },
  kind: {
    flexShrink: 0,
    ...type.tiny,
    fontSize: 11,
    paddingHorizontal: w1(6),
    paddingVertical: 2,
    borderRadius: radius.tag,
    overflow: 'hidden',
    color: colors.main,
    backgroundColor: `${colors.main}14`,
  },
  reward: {
    flexShrink: 0,
    ...type.tiny,
    fontSize: 11,
    paddingHorizontal: w1(6),
    paddingVertical: 2,
    borderRadius: radius.tag,
    overflow: 'hidden',
    color: colors.price,
    backgroundColor: `${colors.price}1A`,
  },
  note: { ...type.note, flexShrink: 0, color: colors.muted },
  buyers: { flexShrink: 1 },
  gap: { flex: 1 },
})
