import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { RoundDot } from '../../component/text/RoundDot'
import { colors, radius, type } from '../../component/theme'

const SIDE = w1(90)

interface Props {
  image?: string
  /** Texts over the picture: the status of the goods, and that of their source, which hides the first. */
  strStatus?: string
  productStrStatus?: string
  /** Darkens the picture even without a status text. */
  isVeiled?: boolean
  title: string
  /** With a description the title has one line. */
  description?: string
  /** Draws a red dot after the title. */
  isUnread?: boolean
  priceLabel?: string
  /** Yuan. */
  stringPrice: string
  /** The last line has this text at the left and `RowTag`s at the right. */
  strEndTime?: string
  tags?: ReactNode
}

/** The picture, title, price and tags of a row. */
export function GoodInfoView(props: Props) {
  const { image, title, description, isUnread, priceLabel, stringPrice, strEndTime, tags } = props
  const state = props.productStrStatus || props.strStatus
  return (
    <View style={styles.block}>
      <View style={styles.picture}>
        {image && <NetImage source={{ uri: image }} width={SIDE} height={SIDE} />}
        {Boolean(state || props.isVeiled) && (
          <View style={styles.veil}>
            <AppText style={styles.state}>{state}</AppText>
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.top}>
          <View style={styles.titleLine}>
            <AppText numberOfLines={description ? 1 : 2} style={styles.title}>
              {title}
            </AppText>
            {isUnread && (
              <View testID="unreadDot">
                <RoundDot width={w1(7)} backgroundColor={colors.badge} />
              </View>
            )}
          </View>
          {Boolean(description) && (
            <AppText numberOfLines={1} style={styles.description}>
              {description}
            </AppText>
          )}
        </View>
        <AppText numberOfLines={1} style={styles.price}>
          {priceLabel && <AppText style={styles.priceLabel}>{priceLabel}</AppText>}¥{stringPrice}
        </AppText>
        <View style={styles.last}>
          <AppText numberOfLines={1} style={styles.time}>
            {strEndTime}
          </AppText>
          {tags}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', gap: w1(10) },
  picture: {
    width: SIDE,
    height: SIDE,
    borderRadius: radius.control,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
  },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.mask,
  },
  state: { ...type.strong, color: colors.onMain },
  texts: { flex: 1, height: SIDE },
  top: { flex: 1, gap: w1(2) },
  titleLine: { flexDirection: 'row' },
  title: { ...type.strong, flexShrink: 1 },
  description: { ...type.note, color: colors.muted },
  price: { ...type.title, color: colors.price },
  priceLabel: { ...type.note, color: colors.price },
  last: { height: w1(20), flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  time: { ...type.tiny, flex: 1, color: colors.muted },
})
