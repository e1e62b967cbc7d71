import { BlurTargetView, BlurView } from 'expo-blur'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { hasPersisionMemberRecharge } from '../../core/merchantTypes'
import { openView } from '../../core/routing/open'
import type { MemberCardRecord } from '../../core/types/member'
import { emojiStringArrayFrom } from '../../core/utils/texts'
import { GrowthBar } from './GrowthBar'
import { growthOf, themeOf } from './memberCardRules'
import { levelColors } from './memberCardThemes'

const WIDTH = w1(343)
const HEIGHT = w1(180)

function BlurredCover({ source }: { source: string }) {
  const cover = useRef<View>(null)
  const [isLoaded, setLoaded] = useState(false)
  return (
    <>
      <BlurTargetView ref={cover} style={StyleSheet.absoluteFill}>
        <NetImage source={source} width={WIDTH} height={HEIGHT} onLoadEnd={() => setLoaded(true)} />
      </BlurTargetView>
      {isLoaded && (
        <BlurView
          blurTarget={cover}
          blurMethod="dimezisBlurViewSdk31Plus"
          tint="dark"
          intensity={50}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  )
}

const countersOf = ({ storeCode, integral, growthValue, balanceYuan, merchantType }: MemberCardRecord) => [
  {
    label: '积分',
    value: integral,
    onPress: () => openView('IntegralAndGrowthValueRecord', { storeCode, type: 'integral' }),
  },
  {
    label: '成长值',
    value: growthValue,
    onPress: () => openView('IntegralAndGrowthValueRecord', { storeCode, type: 'growth' }),
  },
  ...(hasPersisionMemberRecharge(merchantType)
    ? [
        {
          label: '预充值',
          value: balanceYuan,
          onPress: () => openView('BalanceRecord', { merchantCode: storeCode }),
        },
      ]
    : []),
]

/** A member card: the level, the way to the next one, and what the member has. */
export function MemberCardFace({ card }: { card: MemberCardRecord }) {
  const theme = themeOf(card)
  const { color, ground } = theme
  const growth = growthOf(card)
  const isCustom = card.remarks === 'customize'
  const fontSize = emojiStringArrayFrom(card.name ?? '').length > 16 ? 12 : 14
  const level = card.vipLevelInfo?.serialNum
  return (
    <View style={styles.card}>
      <GradientGround from={ground[0]} to={ground[1]} sideways />
      {isCustom && card.coverImg ? <BlurredCover source={card.coverImg} /> : null}
      <View style={styles.head}>
        {Boolean(card.headImg) && (
          <NetImage
            source={card.headImg}
            width={w1(46)}
            height={w1(46)}
            borderRadius={w1(23)}
            borderWidth={1}
            borderColor={colors.onMain}
          />
        )}
        <View style={styles.texts}>
          <View style={styles.nameRow}>
            <AppText style={[styles.name, { color, fontSize }]}>{card.name}</AppText>
            {card.vipLevelInfo && <AppText style={styles.badge}>VIP{level > 0 ? level : ''}</AppText>}
          </View>
          {growth && <GrowthBar growth={growth} theme={theme} />}
        </View>
      </View>
      <View style={styles.counters}>
        {countersOf(card).map(({ label, value, onPress }, index) => (
          <Press
            key={label}
            onPress={card.storeCode ? onPress : null}
            style={[
              styles.counter,
              isCustom && index > 0 && { borderLeftWidth: 1, borderColor: `${color}30` },
            ]}
          >
            <AppText style={[styles.value, { color }]}>{value}</AppText>
            <AppText style={[type.note, { color }]}>{label}</AppText>
          </Press>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    height: HEIGHT,
    paddingVertical: w1(16),
    alignSelf: 'center',
    justifyContent: 'space-between',
    overflow: 'hidden',
    borderRadius: radius.card,
    ...shadow.float,
  },
  head: { flexDirection: 'row', gap: w1(8), paddingLeft: w1(16) },
  texts: { width: w1(255) },
  nameRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: w1(4) },
  name: { fontWeight: '500' },
  badge: {
    paddingHorizontal: w1(4),
    fontSize: 8,
    lineHeight: 12,
    fontWeight: '700',
    color: levelColors.text,
    borderRadius: radius.pill,
    backgroundColor: levelColors.ground,
  },
  counters: { flexDirection: 'row' },
  counter: { flex: 1, height: w1(48), alignItems: 'center', justifyContent: 'center' },
  value: { ...type.label, fontWeight: '500' },
})
