import type { RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Capturable } from '../../core/native/types'
import type { ShareOptions } from '../../core/types/share'
import { CapturedView } from '../media/CapturedView'
import { colors } from '../theme'
import { ClerkCover } from './ClerkCover'
import { EstateMerchantCover } from './EstateMerchantCover'
import { ShopGoodCover } from './ShopGoodCover'

/** Format and size of the captured picture. */
export const COVER = { format: 'png', quality: 0.8, width: 200, height: 160 } as const

interface Props {
  view: RefObject<Capturable | null>
  content: ShareOptions
  /** Shows the highest price of goods too, not only the lowest. */
  withRange?: boolean
}

const coverOf = ({ type, data, extraData, imgUrl }: ShareOptions, withRange?: boolean) => {
  switch (type) {
    case 'estate':
    case 'merchant':
      return <EstateMerchantCover data={data} imgUrl={imgUrl} />
    case 'estateProject':
    case 'layout':
    case 'shopProduct':
      return <ShopGoodCover type={type} data={data} extraData={extraData} withRange={withRange} />
    case 'clerk':
      return <ClerkCover data={data} />
    default:
      return null
  }
}

/** The view that is captured as the picture of a mini-program card. It is drawn outside of the screen. */
export function ShareCover({ view, content, withRange }: Props) {
  const cover = content.data && coverOf(content, withRange)
  if (!cover) return null
  return (
    <View style={styles.place}>
      <CapturedView ref={view}>{cover}</CapturedView>
    </View>
  )
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: -600,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
    backgroundColor: colors.surface,
  },
})
