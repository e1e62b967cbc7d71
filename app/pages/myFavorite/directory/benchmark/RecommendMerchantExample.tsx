import Award from 'lucide-react-native/icons/award'
import Eye from 'lucide-react-native/icons/eye'
import MapPinned from 'lucide-react-native/icons/map-pinned'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../../../component/bars/BackButton'
import { Press } from '../../../../component/buttons/Press'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../../component/theme'
import { BENCHMARK_OFFER } from '../../../../core/appConstants'
import { openView } from '../../../../core/routing/open'
import { programmeColors } from './BenchmarkBanner'
import { enterProgramme, entryLabel } from './programmeEntry'

const { night, gold } = programmeColors

const BENEFITS = [
  { Icon: Eye, title: '专属展示位', text: '进入标杆商家展示，面向全国用户' },
  { Icon: MapPinned, title: '按地区和行业被找到', text: '客户筛选地区、行业时看到你的企业' },
  { Icon: Store, title: '直达企业主页', text: '一点即达你的商品、动态和直播' },
]

const goldButton = (label: string, onPress: () => void) => (
  <Press guard={0} onPress={onPress} style={styles.button}>
    <AppText style={styles.buttonText}>{label}</AppText>
  </Press>
)

/** Presents the benchmark programme, and leads to the user's own membership or to the offer. */
export default function RecommendMerchantExample() {
  return (
    <Page
      back={<BackButton white />}
      barProps={{ backgroundColor: night, statusBarIsWhite: true }}
      backgroundColor={night}
      contentStyle={styles.content}
    >
      <Award size={w1(88)} color={gold} strokeWidth={1.25} />
      <AppText style={styles.title}>标杆商家计划</AppText>
      <AppText style={styles.text}>做同行的榜样，让好企业被更多人看见</AppText>
      {goldButton(entryLabel(), enterProgramme)}
      {BENEFITS.map(({ Icon, title, text }) => (
        <View key={title} style={styles.benefit}>
          <Icon size={w1(28)} color={gold} strokeWidth={1.5} />
          <View>
            <AppText style={styles.benefitTitle}>{title}</AppText>
            <AppText style={styles.text}>{text}</AppText>
          </View>
        </View>
      ))}
      {goldButton('去购买', () => openView('MerchantProduct', { eventCode: BENCHMARK_OFFER }))}
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: w1(12), padding: pageMargin },
  title: { ...type.display, color: gold },
  text: { ...type.body, color: programmeColors.text },
  button: {
    width: w1(220),
    height: w1(46),
    marginVertical: w1(16),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: gold,
  },
  buttonText: { ...type.title, color: night },
  benefit: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(16),
    padding: w1(18),
    borderRadius: radius.card,
    backgroundColor: programmeColors.card,
  },
  benefitTitle: { ...type.title, color: colors.onMain },
})
