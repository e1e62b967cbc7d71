import ChartColumn from 'lucide-react-native/icons/chart-column'
import JapaneseYen from 'lucide-react-native/icons/japanese-yen'
import Receipt from 'lucide-react-native/icons/receipt'
import Smile from 'lucide-react-native/icons/smile'
import UserStar from 'lucide-react-native/icons/user-star'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { GradientGround } from '../../../component/layout/GradientGround'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import type { BranchStatistics, BranchStore } from '../../../core/calls/branches'
import { touchRouterWechat } from '../../../core/routing/wechatRoute'
import { UNKNOWN } from '../../../core/utils/money'
import { common } from '../parts/common'
import { type getPointsConfig, pointsColors } from './pointsColors'
import { scaledFigure } from './pointsRules'

export function PointsStatisticsPanel({
  look,
  figures,
}: {
  look: ReturnType<typeof getPointsConfig>
  figures?: Partial<BranchStatistics>
}) {
  const { partnerNumber = 0, volumeNumber = 0, countNumber = 0, clerkNumber = 0 } = figures ?? {}
  const { from, to, accent: color } = look
  const tiles = [
    { name: '旗下精英数', Icon: UserStar, figure: [partnerNumber, '人'] },
    { name: '总销售单数', Icon: Receipt, figure: scaledFigure(volumeNumber, '单') },
    { name: '总销售额', Icon: JapaneseYen, figure: scaledFigure(countNumber / 100, '元') },
    { name: '已服务客户', Icon: Smile, figure: scaledFigure(clerkNumber, '人') },
  ]
  return (
    <View style={styles.panel}>
      <GradientGround from={from} to={to} />
      <View style={[common.line, styles.title]}>
        <ChartColumn size={w1(18)} color={color} />
        <AppText style={[type.title, { color }]}>企业智控数据</AppText>
      </View>
      <View style={styles.tiles}>
        {tiles.map(({ name, Icon, figure: [value, unit] }) => (
          <View key={name} testID="figure" style={styles.tile}>
            <Icon size={w1(20)} color={color} />
            <AppText style={[type.note, styles.label]}>{name}</AppText>
            <AppText numberOfLines={1} style={[type.heading, { color }]}>
              {figures ? String(value) : UNKNOWN}
              <AppText style={[type.tiny, { color }]}>{` ${unit}`}</AppText>
            </AppText>
          </View>
        ))}
      </View>
    </View>
  )
}

export function PointsListHeader({ district }: { district?: string }) {
  const color = pointsColors.heading
  return (
    <View style={styles.header}>
      <AppText style={[type.title, { color }]}>旗舰智控连锁企业</AppText>
      <AppText style={[type.body, { color }]}>{district}</AppText>
    </View>
  )
}

export function StoreRow({ store }: { store: BranchStore }) {
  return (
    <Press
      testID="store"
      onPress={() => touchRouterWechat(store.code, 'home', { code: store.code })}
      style={styles.store}
    >
      <View style={[common.beside, styles.storeTop]}>
        <Portrait address={store.headimg} size={44} />
        <View style={common.texts}>
          <AppText numberOfLines={1} style={[type.title, { color: colors.black }]}>
            {store.name}
          </AppText>
          <AppText numberOfLines={1} style={[type.note, { color: pointsColors.industry }]}>
            {store.tagName}
          </AppText>
        </View>
      </View>
      <View style={[common.line, styles.storeFoot]}>
        <Tag text="分店" color={colors.onMain} ground={pointsColors.storeTag} />
        <AppText numberOfLines={1} style={[common.grey, { color: pointsColors.address }]}>
          {store.addr}
        </AppText>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  panel: { marginHorizontal: pageMargin, borderRadius: radius.card, overflow: 'hidden' },
  title: { marginHorizontal: w1(14), marginTop: w1(14) },
  tiles: { flexDirection: 'row', gap: w1(6), padding: w1(10) },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: w1(4),
    paddingVertical: w1(10),
    borderRadius: radius.control,
    backgroundColor: pointsColors.tile,
  },
  label: { color: pointsColors.tileLabel },
  header: {
    height: w1(56),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
  },
  store: {
    marginHorizontal: pageMargin,
    marginBottom: w1(10),
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  storeTop: { padding: w1(12), backgroundColor: colors.surface },
  storeFoot: { paddingHorizontal: w1(12), paddingVertical: w1(8), backgroundColor: pointsColors.storeFoot },
})
