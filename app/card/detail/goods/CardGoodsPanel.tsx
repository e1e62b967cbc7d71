import { StyleSheet, View } from 'react-native'
import { ScreenLayer } from '../../../component/dialogs/ScreenLayer'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { screenSize } from '../../../core/native/screenSize'
import { openView } from '../../../core/routing/open'
import type { ClerkCard } from '../../../core/types/card'
import type { GoodsEvent } from '../../../core/types/goods'
import { NavMerchantBtn } from '../parts/marks'
import { CardGoodsList, CategoryStrip } from './CardGoodsList'
import { useCardGoods } from './cardGoods'

interface Props {
  clerkData: ClerkCard
  /** Closes the panel. */
  onClose: () => void
  sceneRouteName?: string
  onPressShare?: (goods: GoodsEvent) => void
}

/** The goods of a card's enterprise by category, over the card. */
export function CardGoodsPanel({ clerkData, onClose, sceneRouteName = '', onPressShare }: Props) {
  const goods = useCardGoods(clerkData, { withCategories: true })
  const { width, height } = screenSize()
  const enter = () => {
    openView('GuideRealEstate', { code: clerkData.merchantCode, fromClerkStyle: true })
    onClose()
  }
  return (
    <ScreenLayer sceneRouteName={sceneRouteName} onClose={onClose}>
      <View style={[styles.panel, { width: width - w1(20), height: (height * 5) / 7 }]}>
        <View style={styles.head}>
          <AppText numberOfLines={1} style={[type.title, { flex: 1 }]}>
            {clerkData.merchantName || '企业名称'}
          </AppText>
          <NavMerchantBtn onPress={enter} style={styles.enter} />
        </View>
        <CategoryStrip {...goods} merchantCode={clerkData.merchantCode} />
        <CardGoodsList goods={goods} onOpen={onClose} onPressShare={onPressShare} />
      </View>
    </ScreenLayer>
  )
}

const styles = StyleSheet.create({
  panel: {
    marginBottom: w1(50),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  head: {
    height: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    paddingHorizontal: w1(12),
  },
  enter: { height: w1(28), borderRadius: radius.pill },
})
