import Flame from 'lucide-react-native/icons/flame'
import MapPin from 'lucide-react-native/icons/map-pin'
import Radio from 'lucide-react-native/icons/radio'
import Rotate3d from 'lucide-react-native/icons/rotate-3d'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { PlayMark } from '../../component/media/PlayMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import type { Favourite } from '../../core/calls/favourites'
import { goodsMedia } from '../../core/utils/goodsMedia'
import { mediaOf } from '../../core/utils/newsBlocks'
import { isDepositKind } from '../../core/utils/productLabels'
import { numChangeAuto } from '../../core/utils/texts'
import { goodsCardFacts } from '../../home/goodsCard'
import { getFileUrls } from './favoriteUtils'

const HEAD = w1(72)
const ICON = w1(12)

const headOf = ({ typeName, info, storeImg }: Favourite) => {
  if (typeName === 'event') {
    const { illustration, video } = goodsMedia(info?.fileJson)
    return { uri: illustration[0], isVideo: Boolean(video) }
  }
  if (typeName === 'company') return { uri: info?.headimg ?? info?.bgs?.[0] }
  const [first] = mediaOf(info ?? {})
  const uri = getFileUrls(info?.json)[0] ?? info?.fileUrls?.[0] ?? storeImg
  return { uri, isVideo: first?.kind === 'video', is3D: first?.is3D }
}

/** The picture, title and facts of a favourite's target. */
export function FavoriteItem({ record }: { record: Favourite }) {
  const { typeName, info, storeName } = record
  const { uri, isVideo, is3D } = headOf(record)
  const title = info ? info.title || info.name || info.description || storeName : '内容已不存在'
  return (
    <>
      <View style={styles.head}>
        {Boolean(uri) && (
          <NetImage source={{ uri }} width={HEAD} height={HEAD} borderRadius={radius.control} />
        )}
        <View style={styles.mark}>
          {isVideo && <PlayMark size={w1(22)} />}
          {is3D && <Rotate3d size={w1(26)} color={colors.onMain} />}
        </View>
      </View>
      <View style={styles.texts}>
        <AppText numberOfLines={typeName === 'event' ? 1 : 2} style={styles.title}>
          {title}
        </AppText>
        {info?.eventInfo && (
          <PriceText
            yuan={goodsCardFacts(info.eventInfo).price}
            size={16}
            isDeposit={isDepositKind(info.eventInfo.product?.typeCode)}
          />
        )}
        <View style={styles.facts}>
          {typeName === 'company' && info && (
            <>
              {Boolean(info.isLive) && <Radio size={ICON} color={colors.main} />}
              <Flame size={ICON} color={colors.price} />
              <AppText style={styles.fact}>{numChangeAuto(info.hot ?? 0)}</AppText>
              <MapPin size={ICON} color={colors.hint} />
            </>
          )}
          <AppText numberOfLines={1} style={[styles.fact, styles.shrinks]}>
            {typeName === 'company' ? info?.addr : storeName}
          </AppText>
        </View>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  head: { width: HEAD, height: HEAD, borderRadius: radius.control, backgroundColor: colors.sunken },
  mark: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, height: HEAD, justifyContent: 'space-between' },
  title: type.strong,
  facts: { flexDirection: 'row', alignItems: 'center', gap: w1(3), marginRight: w1(20) },
  fact: { ...type.note, marginRight: w1(4), color: colors.muted },
  shrinks: { flex: 1 },
})
