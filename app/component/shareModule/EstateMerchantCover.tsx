import { StyleSheet, View } from 'react-native'
import { toSmallSource } from '../../core/utils/mediaAddress'
import { numChangeAuto } from '../../core/utils/texts'
import { CapturedImage } from '../media/CapturedImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Props {
  /** The enterprise. */
  data?: Record<string, any> | null
  imgUrl?: string | null
}

/** The picture of a shared enterprise: its shop, with name and address. */
export function EstateMerchantCover({ data, imgUrl }: Props) {
  if (!data) return null
  const { shortName, name, tagName, hot, addr, tagRank = data.tagRankLocal } = data
  const facts = [tagName, '|', `热度${numChangeAuto(hot)}`, tagRank ? `本地行业排名${tagRank}` : '']
  return (
    <View style={styles.cover}>
      <CapturedImage
        isOptional
        source={toSmallSource(imgUrl || data.headimg)}
        resizeMode="cover"
        style={styles.picture}
      />
      <View style={styles.sign}>
        <AppText numberOfLines={1} style={[styles.text, styles.name]}>
          {shortName || name}
        </AppText>
        <AppText numberOfLines={1} style={styles.text}>
          {facts.filter(Boolean).join(' ')}
        </AppText>
        <AppText numberOfLines={1} style={styles.text}>
          {addr}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    width: w1(250),
    height: w1(200),
    backgroundColor: colors.surface,
  },
  picture: { width: w1(250), height: w1(200), borderRadius: 3 },
  sign: {
    position: 'absolute',
    bottom: 2,
    left: w1(2),
    width: w1(246),
    paddingHorizontal: w1(8),
    paddingVertical: w1(6),
    borderRadius: 2,
    backgroundColor: colors.mask,
  },
  text: { fontSize: 10, color: colors.onMain },
  name: { fontSize: 14, fontWeight: '500' },
})
