import Phone from 'lucide-react-native/icons/phone'
import { type RefObject, useEffect, useState } from 'react'
import { Animated, Easing, Image, ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { CapturedImage } from '../../../component/media/CapturedImage'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../component/theme'
import { useNativeDriver } from '../../../core/native/animation'
import type { Capturable } from '../../../core/native/types'
import { openView } from '../../../core/routing/open'
import type { ClerkCard } from '../../../core/types/card'
import { toSmallSource, toSource } from '../../../core/utils/mediaAddress'
import { OutOfSight, UnauthenticatedIcon } from '../parts/marks'
import { fitBlessing } from './fitBlessing'
import { greetingColors } from './greetingColors'

export function GreetingPortrait({ card }: { card: ClerkCard }) {
  return (
    <View style={styles.person}>
      <Press
        accessibilityLabel="头像"
        onPress={() => card.headimg && openView('MediaPageView', { list: [card.headimg], index: 0 })}
        style={styles.portrait}
      >
        <NetImage
          source={toSource(card.headimg)}
          width={w1(86)}
          height={w1(86)}
          borderRadius={w1(43)}
          borderWidth={2}
        />
        {Boolean(card.pendantUrl) && (
          <Image source={toSource(card.pendantUrl)} resizeMode="contain" style={styles.pendant} />
        )}
      </Press>
      <View style={styles.names}>
        <AppText numberOfLines={1} style={styles.name}>
          {card.name}
        </AppText>
        <AppText numberOfLines={1} style={[styles.white, { maxWidth: w1(160) }]}>
          {card.position}
        </AppText>
      </View>
      <AppText numberOfLines={1} style={styles.white}>
        {card.company}
      </AppText>
    </View>
  )
}

interface BodyProps {
  card: ClerkCard
  blessing: string
  showsContacts: boolean
  /** The side with the cover shows, not the one with the contacts. */
  showsCover: boolean
  /** How often the card has been turned; each turn takes a second. */
  turns: number
}

export function GreetingBody({ card, blessing, showsContacts, showsCover, turns }: BodyProps) {
  const [animatedValue] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (!turns) return
    animatedValue.setValue(0)
    Animated.timing(animatedValue, {
      toValue: 1,
      duration: 1000,
      easing: Easing.linear,
      useNativeDriver,
    }).start()
  }, [turns, animatedValue])
  const rotateY = animatedValue.interpolate({
    inputRange: [0, 0.5, 0.501, 1],
    outputRange: ['0deg', '90deg', '-90deg', '0deg'],
  })
  const { text, fontSize } = fitBlessing(blessing, w1(210))
  const rows = {
    ...(showsContacts && { 电话: card.phone, 微信: card.wx || '暂无' }),
    地址: card.addr || card.merchantAddr,
    签名: card.signature,
  }
  return (
    <Animated.View style={[styles.body, { transform: [{ perspective: 900 }, { rotateY }] }]}>
      {showsCover ? (
        <>
          {Boolean(card.imgUrl) && (
            <Image
              source={toSmallSource(card.imgUrl)}
              resizeMode="contain"
              style={{ width: w1(142), height: w1(142), flexShrink: 1 }}
            />
          )}
          <AppText numberOfLines={2} style={[styles.blessing, { fontSize }]}>
            {text}
          </AppText>
        </>
      ) : (
        <ScrollView style={styles.info} contentContainerStyle={styles.rows}>
          {Object.entries(rows).map(([label, value]) => (
            <View key={label} style={styles.row}>
              <AppText style={[type.body, { color: colors.muted }]}>{label}</AppText>
              <AppText selectable style={[type.body, { flex: 1 }]}>
                {value}
              </AppText>
            </View>
          ))}
        </ScrollView>
      )}
      {Boolean(card.boxUrl) && <Image source={toSource(card.boxUrl)} style={styles.box} />}
      <UnauthenticatedIcon card={card} top={w1(12)} />
    </Animated.View>
  )
}

/** The picture of a shared greeting, video or poster card. */
export function ShareCardView({
  view,
  card,
  cover,
}: {
  view: RefObject<Capturable | null>
  card: ClerkCard
  cover?: string
}) {
  return (
    <OutOfSight view={view}>
      <View style={styles.shared}>
        {Boolean(card.bgskinUrl) && (
          <CapturedImage isOptional source={toSmallSource(card.bgskinUrl)} style={StyleSheet.absoluteFill} />
        )}
        <View style={styles.frame}>
          {Boolean(cover) && (
            <CapturedImage
              isOptional
              source={toSmallSource(cover)}
              resizeMode="contain"
              style={{ width: w1(150), height: w1(110) }}
            />
          )}
          <View style={[styles.row, { alignItems: 'center' }]}>
            {Boolean(card.headimg) && (
              <CapturedImage
                isOptional
                source={toSmallSource(card.headimg)}
                style={{ width: w1(43), height: w1(43), borderRadius: radius.tag }}
              />
            )}
            <View style={{ flex: 1, borderRightWidth: 1, borderColor: colors.line }}>
              <AppText numberOfLines={1} style={type.title}>
                {card.name}
                <AppText trim={false} style={type.note}>{` ${card.position ?? ''}`}</AppText>
              </AppText>
              <AppText numberOfLines={2} style={type.note}>
                {card.merchantName}
              </AppText>
            </View>
            <Phone size={w1(18)} color={colors.warning} />
          </View>
        </View>
      </View>
    </OutOfSight>
  )
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const

const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: w1(4) },
  portrait: { marginTop: w1(36), marginBottom: w1(6) },
  pendant: { position: 'absolute', top: -w1(40), left: w1(24), width: w1(85), height: w1(63) },
  names: { flexDirection: 'row', alignItems: 'baseline', gap: w1(8) },
  name: { ...type.display, maxWidth: w1(200), fontSize: 22, color: colors.onMain },
  white: { ...type.body, color: colors.onMain },
  body: {
    ...centred,
    flexShrink: 1,
    width: w1(290),
    height: w1(290),
    gap: w1(14),
    paddingVertical: w1(6),
    borderWidth: 3,
    borderColor: greetingColors.frame,
    borderRadius: w1(18),
    backgroundColor: greetingColors.paper,
    ...shadow.float,
  },
  blessing: { ...type.heading, width: w1(210), lineHeight: 22, textAlign: 'center' },
  box: { position: 'absolute', left: -w1(20), bottom: -w1(14), width: w1(56), height: w1(56) },
  info: { flexGrow: 0, alignSelf: 'stretch' },
  rows: { gap: w1(14) },
  row: { alignSelf: 'stretch', flexDirection: 'row', gap: w1(12), paddingHorizontal: w1(20) },
  shared: { ...centred, width: w1(345), height: w1(276), backgroundColor: colors.surface },
  frame: {
    ...centred,
    width: w1(283),
    height: w1(196),
    gap: w1(10),
    borderWidth: 2.5,
    borderColor: greetingColors.frame,
    borderRadius: radius.control,
    backgroundColor: colors.surface,
  },
})
