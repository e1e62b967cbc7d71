import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { Divider } from '../../component/layout/Divider'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import type { CartLine } from '../../core/types/cart'
import { getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'
import { CartLineRow } from './CartLineRow'
import type { CartGroup, Ticked } from './cartGroups'
import { lineKey } from './cartLine'
import { TickBox } from './TickBox'

const PERSONAL_SHOP = '365'

interface Props {
  data: CartGroup
  ticked: Ticked
  areAllTicked: (lines: CartLine[]) => boolean
  /** A tap on the store's box. */
  onAll: (lines: CartLine[]) => void
  onTick: (lines: CartLine[], on: boolean) => void
  onNumber: (line: CartLine, num: number) => void
}

/** What one store sells of the cart. */
export function ShoppingCartItem({ data, ticked, areAllTicked, onAll, onTick, onNumber }: Props) {
  const { lines } = data
  const merchant = lines.findLast(({ event }) => event.merchant)?.event.merchant
  const name = merchant?.name || '商家名称'
  const openStore = () => {
    if (merchant && merchant.merchantType !== PERSONAL_SHOP)
      touchRouterWechat(merchant.code, 'home', { code: merchant.code })
  }
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <TickBox label={name} ticked={areAllTicked(lines)} onPress={() => onAll(lines)} />
        <Press onPress={openStore} style={styles.store}>
          <NetImage
            source={{ uri: getMerchantInfoHeadimg(merchant) }}
            width={w1(16)}
            height={w1(16)}
            borderRadius={w1(8)}
          />
          <AppText numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
        </Press>
      </View>
      {lines.map((line, i) => {
        const key = lineKey(line)
        return (
          <Fragment key={key}>
            {i > 0 && (
              <View style={styles.divider}>
                <Divider height={StyleSheet.hairlineWidth} />
              </View>
            )}
            <CartLineRow line={line} ticked={ticked.has(key)} onTick={onTick} onNumber={onNumber} />
          </Fragment>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(343),
    marginTop: w1(12),
    alignSelf: 'center',
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  header: { flexDirection: 'row', alignItems: 'center', height: w1(44) },
  store: { flexShrink: 1, height: '100%', flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  name: { ...type.strong, flexShrink: 1 },
  divider: { marginLeft: w1(40), marginRight: w1(12), marginBottom: w1(12) },
})
