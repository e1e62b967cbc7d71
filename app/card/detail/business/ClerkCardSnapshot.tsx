import { type RefObject, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { CapturedImage } from '../../../component/media/CapturedImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { lookOf } from '../../../core/cards/templates'
import { useEffectEvent } from '../../../core/hooks/useEffectEvent'
import { screenSize } from '../../../core/native/screenSize'
import type { Capturable } from '../../../core/native/types'
import type { ClerkCard } from '../../../core/types/card'
import { filter365Name } from '../../../core/utils/enterpriseLabels'
import { toSmallSource } from '../../../core/utils/mediaAddress'
import { addressOf } from '../cardFacts'
import { templateOf } from '../cardTemplateColors'
import { OutOfSight, UnauthenticatedIcon } from '../parts/marks'
import { wearsTemplate } from './ClerkCard'

interface Props {
  card: ClerkCard
  view: RefObject<Capturable | null>
  /** The skin has loaded, so the picture may be taken. */
  onSkinLoaded: () => void
}

/** The card as the picture of a share. */
export function ClerkCardSnapshot({ card, view, onSkinLoaded }: Props) {
  const { from, to, ink: color } = lookOf(templateOf(card))
  const isBuiltIn = !wearsTemplate(card)
  const reportLoaded = useEffectEvent(onSkinLoaded)
  useEffect(() => {
    if (isBuiltIn) reportLoaded()
  }, [isBuiltIn])
  const lines = [
    `公司：${filter365Name(card.merchantName)}`,
    `微信：${card.wx || '暂无'}`,
    `地址：${addressOf(card)}`,
  ]
  return (
    <OutOfSight view={view}>
      <View style={[styles.ground, { width: screenSize().width }]}>
        <View style={[styles.strip, { backgroundColor: to }]}>
          {!isBuiltIn && Boolean(card.bgskinUrl) && (
            <CapturedImage
              isOptional
              source={toSmallSource(card.bgskinUrl, 300)}
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
        <View style={[styles.face, { backgroundColor: from }]}>
          {!isBuiltIn && Boolean(card.clerkskinUrl) && (
            <CapturedImage
              source={toSmallSource(card.clerkskinUrl, 600)}
              resizeMode="stretch"
              onLoad={onSkinLoaded}
              style={StyleSheet.absoluteFill}
            />
          )}
          <View style={styles.person}>
            {Boolean(card.headimg) && (
              <CapturedImage isOptional source={toSmallSource(card.headimg)} style={styles.portrait} />
            )}
            <View style={{ width: w1(168) }}>
              <AppText numberOfLines={1} style={[type.display, { color }]}>
                {card.name}
              </AppText>
              <AppText numberOfLines={1} style={[type.label, { color }]}>
                {card.position}
              </AppText>
            </View>
          </View>
          {lines.map(line => (
            <AppText key={line} numberOfLines={1} style={[type.label, { color }]}>
              {line}
            </AppText>
          ))}
          <UnauthenticatedIcon card={card} />
        </View>
      </View>
    </OutOfSight>
  )
}

const styles = StyleSheet.create({
  ground: {
    paddingTop: w1(48),
    paddingBottom: w1(32),
    paddingHorizontal: w1(15),
    backgroundColor: colors.page,
  },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: w1(160) },
  face: {
    height: w1(220),
    padding: w1(20),
    justifyContent: 'space-between',
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  person: { flexDirection: 'row', gap: w1(12), marginBottom: w1(12) },
  portrait: {
    width: w1(62),
    height: w1(62),
    borderWidth: 2,
    borderColor: colors.surface,
    borderRadius: radius.card,
  },
})
