import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { CapturedView } from '../../component/media/CapturedView'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { goodsPrice } from '../../component/shareModule/goodsPrice'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius } from '../../component/theme'
import { productPoster1 } from '../../core/appConstants'
import { name } from '../../core/merchantTypes'
import type { Capturable } from '../../core/native/types'
import { d } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import { toSource } from '../../core/utils/mediaAddress'
import { isDepositKind } from '../../core/utils/productLabels'
import { posterColors } from './posterColors'

export const POSTER = { width: w1(297), height: w1(528) }
const CODE = w1(64)
const PORTRAIT = w1(22)
/** Posters are looked at closely, and larger than here. */
const SHARP = { thumbnailRatio: 1.5, quality: 95 }

interface Props {
  event: GoodsEvent
  /** Address of the goods' picture. */
  picture?: string
  /** Address of the code's picture; "" while there is none. */
  code: string
  view: Ref<Capturable>
}

/** A poster of goods with the code that opens them. */
export function GoodsPoster({ event, picture, code, view }: Props) {
  return (
    <CapturedView ref={view} style={POSTER}>
      <NetImage source={productPoster1} {...POSTER} />
      <View style={styles.picture}>
        <NetImage
          source={toSource(picture)}
          width={w1(199)}
          height={w1(213)}
          borderRadius={radius.control}
          {...SHARP}
        />
      </View>
      <View style={styles.price}>
        {isDepositKind(event.product?.typeCode) && <AppText style={styles.deposit}>定金</AppText>}
        <PriceText yuan={goodsPrice(event).least} size={w1(18)} color={posterColors.goodsPrice} />
      </View>
      <View style={styles.about}>
        <AppText numberOfLines={2} style={styles.title}>
          {event.title}
        </AppText>
        <AppText numberOfLines={1} style={styles.description}>
          {event.description}
        </AppText>
      </View>
      <View style={styles.code}>
        {Boolean(code) && <NetImage source={code} width={CODE} height={CODE} />}
      </View>
      {d.user && (
        <View style={styles.sharer}>
          <NetImage
            source={toSource(d.user.headimg)}
            width={PORTRAIT}
            height={PORTRAIT}
            borderRadius={PORTRAIT / 2}
            isOptional
            {...SHARP}
          />
          <AppText numberOfLines={1} style={styles.name}>
            {name(d.user)}
          </AppText>
        </View>
      )}
    </CapturedView>
  )
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', left: w1(49), top: w1(57) },
  price: {
    position: 'absolute',
    left: w1(48),
    top: w1(280),
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: w1(4),
  },
  deposit: { fontSize: w1(12), color: posterColors.goodsPrice },
  about: { position: 'absolute', left: w1(48), top: w1(306), width: w1(199), height: w1(60) },
  title: { fontSize: w1(16), lineHeight: w1(21), fontWeight: '500', color: posterColors.goodsText },
  description: { fontSize: w1(11), lineHeight: w1(18), color: colors.muted },
  code: { position: 'absolute', left: w1(184), top: w1(383) },
  sharer: {
    position: 'absolute',
    left: w1(40),
    top: w1(432),
    width: w1(136),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(6),
    paddingLeft: w1(9),
  },
  name: { flex: 1, fontSize: w1(12), color: posterColors.goodsText },
})
