import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import { catalogueCalls } from '../../core/calls/catalogue'
import { goodsCalls } from '../../core/calls/goods'
import { listen } from '../../core/events'
import { service } from '../../core/service'
import { d, load, save } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import type { GoodsKind } from '../../core/types/source'
import { goodsCover } from '../../core/utils/goodsMedia'
import { toSource } from '../../core/utils/mediaAddress'
import { fen2yuan } from '../../core/utils/money'
import { distance } from '../../core/utils/places'
import { openGoods } from '../openGoods'

const calls = service({
  recommend_event_page: goodsCalls.recommend_event_page,
  configVars: catalogueCalls.configVars,
})
const KEY = 'hotMerchantHomeRecommendList'
/** Behind the kinds that are delivered. */
const kindColor = '#FFCA27'
const KIND_NAMES: Partial<Record<GoodsKind, string>> = {
  service: '到店',
  estate: '房产',
  logistics: '物流',
  virtual: '虚拟',
  deposit: '定金',
}

function GuessGoodsItem({ data }: { data: GoodsEvent }) {
  const { title, fileJson, minPrice, typeCodeName, product, merchant } = data
  const kind = product?.typeCode
  const cover = goodsCover(fileJson)
  const away =
    distance(data.lng, data.lat, d.lng, d.lat, '') || distance(merchant?.lng, merchant?.lat, d.lng, d.lat)
  return (
    <Press onPress={() => data.code && openGoods(data)} activeOpacity={0.9} style={styles.card}>
      <View style={styles.picture}>
        {cover && <NetImage source={toSource(cover)} width={w1(130)} height={w1(135)} />}
        <AppText style={[styles.kind, (kind === 'service' || kind === 'estate') && styles.mainKind]}>
          {KIND_NAMES[kind] ?? ''}
        </AppText>
      </View>
      <AppText numberOfLines={1} style={type.body}>
        {title}
      </AppText>
      <PriceText yuan={minPrice ? fen2yuan(minPrice) : '--'} size={16} />
      <View style={styles.foot}>
        <AppText style={styles.small}>{typeCodeName}</AppText>
        <AppText style={styles.small}>{away}</AppText>
      </View>
    </Press>
  )
}

/** Goods that the platform recommends from what the user has looked at. The last list shows at once. */
export function GuessGoodsBlock() {
  const [list, setList] = useState(d[KEY])
  useEffect(() => {
    let latest = 0
    const request = async () => {
      const mine = ++latest
      const { success, data } = await calls.recommend_event_page({
        lng: d.lng,
        lat: d.lat,
        locationCityId: d.city?.id ?? '',
      })
      if (mine !== latest || !success || !data.list) return
      setList(data.list)
      save(KEY, data.list)
    }
    const start = async () => {
      await load(KEY)
      setList(d[KEY])
      const { success, data } = await calls.configVars()
      if (!success || data.apple_event_hidden === undefined) return
      save('event_hidden', Number.parseInt(String(data.apple_event_hidden), 10))
      request()
    }
    start()
    const listeners = [
      listen('citySelected', request),
      listen('hotReload', request),
      listen('merchantHomeReload', request),
    ]
    return () => {
      for (const stop of listeners) stop()
    }
  }, [])
  if (!list?.length) return null
  return (
    <View testID="guess-goods">
      <View style={styles.head}>
        <AppText style={type.heading}>猜你想购</AppText>
        <AppText style={styles.small}>根据你看过的推荐</AppText>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {list.map((goods, place) => (
          <GuessGoodsItem key={`recommend${place}`} data={goods} />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'baseline', gap: w1(8), margin: w1(15), marginTop: w1(20) },
  strip: { gap: w1(10), paddingHorizontal: w1(15) },
  card: {
    width: w1(140),
    height: w1(230),
    justifyContent: 'space-between',
    padding: w1(5),
    borderRadius: radius.control,
    backgroundColor: colors.surface,
  },
  picture: { height: w1(135), borderRadius: radius.tag, overflow: 'hidden', backgroundColor: colors.line },
  kind: {
    ...type.tiny,
    position: 'absolute',
    left: 0,
    bottom: 0,
    paddingVertical: 2,
    paddingHorizontal: w1(6),
    borderTopRightRadius: radius.tag,
    color: colors.onMain,
    backgroundColor: kindColor,
  },
  mainKind: { backgroundColor: colors.main },
  foot: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: w1(4),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  small: { fontSize: 11, color: colors.hint },
})
