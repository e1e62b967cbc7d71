import { useRef, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { CYList, type CYListHandle } from '../CYList'
import { DefaultSkeleton } from '../DefaultSkeleton'
import { GoodsCard, GoodsRow } from './DemoGoods'
import { cardsOf, type DrawnGoods, rowsOf } from './demoPages'

const demoColors = { chosen: '#E8EFFF', banner: '#DDEBE0', slogan: '#3B6B4C' }

const row = ({ item }: { item: DrawnGoods }) => <GoodsRow item={item} />
const card = (item: DrawnGoods) => <GoodsCard item={item} />

const kinds = { 茶叶: rowsOf('茶叶'), 水果: rowsOf('水果'), 瓷器: rowsOf('瓷器') }
type Kind = keyof typeof kinds

function Choices({ all, chosen, choose }: { all: string[]; chosen: string; choose: (name: string) => void }) {
  return (
    <View style={styles.choices}>
      {all.map(name => (
        <Press
          key={name}
          guard={0}
          onPress={() => choose(name)}
          style={[styles.choice, name === chosen && styles.chosen]}
        >
          <AppText style={name === chosen && { color: colors.main }}>{name}</AppText>
        </Press>
      ))}
    </View>
  )
}

/** A filter in front of a list: another filter is another page function. */
export function FilteredRows() {
  const [kind, setKind] = useState<Kind>('茶叶')
  return (
    <>
      <Choices all={Object.keys(kinds)} chosen={kind} choose={name => setKind(name as Kind)} />
      <CYList<DrawnGoods> requestNetworkData={kinds[kind]} renderIndexPath={row} isShowOffset />
    </>
  )
}

const tabs = Object.keys(kinds).map(name => ({ name, renderItem: card, requestNetworkData: cardsOf(name) }))

const Banner = () => (
  <View style={styles.banner}>
    <AppText style={styles.slogan}>春茶上新</AppText>
  </View>
)

/** A banner, under it tabs that stay on top, and a waterfall for every tab. */
export function TabbedWaterfall() {
  const list = useRef<CYListHandle<DrawnGoods>>(null)
  const [tab, setTab] = useState(0)
  const names = tabs.map(({ name }) => name)
  const choose = (name: string) => {
    setTab(names.indexOf(name))
    list.current?.switchTags(names.indexOf(name))
  }
  return (
    <CYList<DrawnGoods>
      ref={list}
      type="waterfallList"
      itemOfferLeft={w1(12)}
      renderHeader={Banner}
      stickyContent={() => <Choices all={names} chosen={names[tab]} choose={choose} />}
    >
      {tabs}
    </CYList>
  )
}

const skeletons = ['通讯录', '商品管理', '关联企业', '每日海报', '成为合伙人', '商品']

/** What stands in a list until its first page arrives, by the kind of page. */
export function Skeletons() {
  const [type, setType] = useState(skeletons[0])
  return (
    <>
      <Choices all={skeletons} chosen={type} choose={setType} />
      <View style={styles.skeleton}>
        <DefaultSkeleton type={type} />
      </View>
    </>
  )
}

/** A title bar that appears over the list while the banner scrolls away. */
export function RowsUnderTitle() {
  const [y] = useState(() => new Animated.Value(0))
  const opacity = y.interpolate({ inputRange: [0, w1(100)], outputRange: [0, 1], extrapolate: 'clamp' })
  return (
    <CYList<DrawnGoods>
      requestNetworkData={kinds.茶叶}
      renderIndexPath={row}
      renderHeader={Banner}
      heightForSection={w1(12)}
      onNativeContentOffsetExtract={{ y }}
      renderTopTitleHeader={() => (
        <Animated.View style={[styles.title, { opacity }]}>
          <AppText style={type.title}>春茶上新</AppText>
        </Animated.View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: w1(8),
    padding: w1(12),
    backgroundColor: colors.surface,
  },
  choice: {
    paddingHorizontal: w1(16),
    paddingVertical: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  chosen: { backgroundColor: demoColors.chosen },
  banner: {
    height: w1(140),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: demoColors.banner,
  },
  skeleton: { flex: 1, overflow: 'hidden', paddingTop: w1(12) },
  title: { height: w1(44), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  slogan: { ...type.display, color: demoColors.slogan },
})
