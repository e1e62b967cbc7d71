import Coins from 'lucide-react-native/icons/coins'
import Handshake from 'lucide-react-native/icons/handshake'
import Search from 'lucide-react-native/icons/search'
import Store from 'lucide-react-native/icons/store'
import { ScrollView, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { ChevronLeftIcon } from '../../component/icons'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { exit, openView } from '../../core/routing/open'

const skyColor = '#CFE0FF'

const STEPS = [
  { Icon: Search, title: '挑选货源', text: '在货源广场按行业浏览，比较建议零售价、预计收益和发货时长。' },
  { Icon: Handshake, title: '申请代理', text: '向品牌方提交申请，通过后即可代理它的商品。' },
  { Icon: Store, title: '上架销售', text: '在代理商品里点一键发布，选好玩法，定好零售价。' },
  { Icon: Coins, title: '获得收益', text: '品牌方负责发货和售后，订单完成后收益进入钱包。' },
]

/** Shows how selling the goods of the supply plaza works, and leads to the learning garden. */
export default function GroupSourcePlazaExample() {
  return (
    <View style={styles.screen}>
      <ScrollView>
        <View style={styles.poster}>
          <View style={StyleSheet.absoluteFill}>
            <GradientGround from={skyColor} to={colors.page} />
          </View>
          <AppText style={type.display}>不囤货，也能开好店</AppText>
          <AppText style={styles.text}>四步，把货源广场的好货变成你的生意</AppText>
          <View style={styles.steps}>
            {STEPS.map(({ Icon, title, text }, place) => (
              <View key={title} style={styles.step}>
                <Icon size={w1(56)} color={colors.main} strokeWidth={1.4} />
                <View style={styles.words}>
                  <AppText style={type.heading}>{`${place + 1}. ${title}`}</AppText>
                  <AppText style={styles.text}>{text}</AppText>
                </View>
              </View>
            ))}
          </View>
          <BigButton label="去学习园地了解更多" onPress={() => openView('MineLearningGarden')} />
        </View>
      </ScrollView>
      <View style={styles.corner}>
        <StatusBarView />
        <Press onPress={exit} accessibilityLabel="返回" style={styles.back}>
          <ChevronLeftIcon width={w1(9)} height={w1(15)} stroke={colors.onMain} />
        </Press>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  poster: { height: w1(1033), paddingTop: w1(130), alignItems: 'center' },
  text: { ...type.body, marginTop: w1(8), color: colors.text },
  steps: { flex: 1, width: w1(343), marginTop: w1(40), gap: w1(16) },
  step: {
    ...shadow.card,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(24),
    padding: w1(24),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  words: { flex: 1 },
  corner: { position: 'absolute', top: 0, left: w1(16) },
  back: {
    width: w1(32),
    height: w1(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.mask,
  },
})
