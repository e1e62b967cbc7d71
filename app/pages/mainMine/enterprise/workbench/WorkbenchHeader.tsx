import ImagePlus from 'lucide-react-native/icons/image-plus'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { ChevronRightIcon } from '../../../../component/icons'
import { GradientGround } from '../../../../component/layout/GradientGround'
import { NetImage } from '../../../../component/media/NetImage'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../../component/theme'
import type { BillSummary } from '../../../../core/calls/enterpriseFacts'
import type { AuditedEnterprise } from '../../../../core/types/enterprise'
import { filter365Name } from '../../../../core/utils/enterpriseLabels'
import { knownYuan, UNKNOWN } from '../../../../core/utils/money'
import { Figure } from '../../card/Figure'
import { CARD_WIDTH } from '../../card/WorkbenchCard'

interface Props {
  record: AuditedEnterprise | null
  /** Shows in place of the name while there is no record. */
  placeholder: string
  tags: string[]
  favoritesCount?: number
  today?: BillSummary
  onChangeBackground: () => void
  onOpenHome: () => void
}

const HEIGHT = w1(132)

const groundColors = {
  blue: { from: '#1F4FD8', to: '#4F8BFF' },
  /** Over the enterprise's own picture. */
  dark: { from: '#00000080', to: '#00000040' },
}
/** The button to the enterprise's home, by its kind. */
const homeColors = {
  chain: { from: '#6A4DF4', to: '#9C88FF' },
  channel: { from: '#C9963C', to: '#E2B96B' },
  ultimate: { from: '#F2652A', to: '#FF9F45' },
  plain: { from: '#12A06B', to: '#3CC48F' },
}

const CHAIN = { label: '智控旗舰店', ...homeColors.chain }
const HOMES: Record<string, typeof CHAIN> = {
  channel: { label: '品牌厂家', ...homeColors.channel },
  ultimate: { label: '品牌旗舰店', ...homeColors.ultimate },
  mainStore: CHAIN,
  branchStore: CHAIN,
}
const PLAIN_HOME = { label: '企业', ...homeColors.plain }

/** The enterprise's logo, name and tags over its background, and today's figures. */
export function WorkbenchHeader({ record, placeholder, tags, favoritesCount, today, ...actions }: Props) {
  const home = HOMES[record?.merchantType ?? ''] ?? PLAIN_HOME
  return (
    <View style={styles.card}>
      <View style={StyleSheet.absoluteFill}>
        <View style={styles.ground}>
          {record?.mineBg ? (
            <>
              <NetImage source={{ uri: record.mineBg }} width={w1(CARD_WIDTH)} height={HEIGHT} />
              <GradientGround {...groundColors.dark} />
            </>
          ) : (
            <GradientGround {...groundColors.blue} sideways />
          )}
        </View>
      </View>
      <View style={styles.face}>
        <View style={styles.identity}>
          {record && (
            <NetImage
              source={{ uri: record.headimg }}
              width={w1(52)}
              height={w1(52)}
              borderRadius={radius.card}
            />
          )}
          <View style={styles.texts}>
            <AppText numberOfLines={1} style={styles.name}>
              {record ? filter365Name(record.name) : placeholder}
            </AppText>
            <View style={styles.tags}>
              {tags.map(tag => (
                <AppText key={tag} style={styles.tag}>
                  {tag}
                </AppText>
              ))}
            </View>
          </View>
        </View>
        <View style={styles.buttons}>
          <Press guard={2000} onPress={actions.onOpenHome} style={[styles.pill, styles.home]}>
            <GradientGround from={home.from} to={home.to} sideways />
            <AppText style={styles.pillText}>{`进入${home.label}主页`}</AppText>
            <View>
              <ChevronRightIcon width={w1(5)} height={w1(10)} stroke={colors.onMain} />
            </View>
          </Press>
          <Press guard={2000} onPress={actions.onChangeBackground} style={styles.pill}>
            <ImagePlus size={w1(14)} color={colors.onMain} />
            <AppText style={styles.pillText}>更换工作台背景</AppText>
          </Press>
        </View>
      </View>
      <View accessible accessibilityRole="text" style={styles.figures}>
        <Figure label="收藏人数" value={favoritesCount ?? UNKNOWN} />
        <Figure label="今日订单" value={today?.orders ?? UNKNOWN} />
        <Figure label="今日成交(元)" value={knownYuan(today?.amount)} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(CARD_WIDTH),
    alignSelf: 'center',
    marginTop: w1(12),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  ground: { height: HEIGHT },
  face: { height: HEIGHT, justifyContent: 'space-between', padding: w1(16) },
  identity: { flexDirection: 'row', alignItems: 'center', gap: w1(12), height: w1(52) },
  texts: { flex: 1, gap: w1(6) },
  name: { ...type.title, color: colors.onMain },
  tags: { flexDirection: 'row', gap: w1(6) },
  tag: {
    ...type.tiny,
    paddingHorizontal: w1(6),
    paddingVertical: w1(2),
    borderRadius: radius.tag,
    color: colors.onMain,
    backgroundColor: colors.glass,
  },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(6),
    height: w1(30),
    paddingHorizontal: w1(12),
    borderRadius: radius.pill,
    overflow: 'hidden',
    backgroundColor: colors.glass,
  },
  home: { width: w1(160), paddingHorizontal: 0 },
  pillText: { ...type.note, color: colors.onMain },
  figures: { flexDirection: 'row', paddingVertical: w1(12) },
})
