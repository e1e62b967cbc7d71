import { StyleSheet, View } from 'react-native'
import { TemporaryMark } from '../../../card/detail/parts/OwnCardChooser'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, radius, type } from '../../../component/theme'
import { styleScreens } from '../../../core/routing/cards'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import type { CustomerEntry } from '../../../customerData/types'
import type { BrowsedCard } from '../calls'
import { common } from '../parts/common'
import { GreyLine, NameText } from '../parts/marks'

const SCREENS = { business: 'WorkCard', ...styleScreens } as const

const openBrowsed = (row: BrowsedCard) => {
  const { clerkId: id, merchantCode, userId, groupId, styleType } = row
  const screen = SCREENS[styleType as keyof typeof SCREENS]
  if (!screen) return openView('MerchantCardHolderDetails', { data: row, allowUnfollow: true })
  const isMind = userId === d.user?.id
  openView(screen, { isMind, id, merchantCode, keyRouter: 'MerchantClerkBrowsingHisroty', userId, groupId })
}

/** A card that the user has looked at. */
export function BrowsingRecordItem({ data }: { data: BrowsedCard }) {
  const { position = '事业合伙人', merchantName = '商家名称' } = data
  return (
    <Press data={data} onPress={openBrowsed} style={[common.card, common.beside]}>
      <Portrait address={data.headimg} size={66} />
      <View style={common.texts}>
        <View style={[common.line, styles.name]}>
          <NameText>{data.name}</NameText>
          <Tag text={position} />
        </View>
        {data.lookEachOther && <GreyLine>{data.phone}</GreyLine>}
        <GreyLine>{merchantName}</GreyLine>
      </View>
      <TemporaryMark merchantCode={data.merchantCode} />
      {data.focus && <AppText style={styles.ribbon}>已收藏</AppText>}
    </Press>
  )
}

/** Somebody who has looked at a card of the user. */
export function VisitorItem({ data }: { data: CustomerEntry }) {
  return (
    <View style={[common.card, common.beside]}>
      <Portrait address={data.customerHeadimg} size={46} />
      <NameText>{data.customer}</NameText>
    </View>
  )
}

const styles = StyleSheet.create({
  name: { marginRight: w1(36) },
  ribbon: {
    ...type.tiny,
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: w1(8),
    paddingVertical: w1(2),
    borderBottomLeftRadius: radius.control,
    color: colors.onMain,
    backgroundColor: colors.main,
  },
})
