import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { useEvery } from '../../core/hooks/lifetime'
import { toSource } from '../../core/utils/mediaAddress'
import { GradientGround } from '../layout/GradientGround'
import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { FIRST_CARDS, type Move, type StripCard, stepCards } from './benchmarkSteps'

interface Entry {
  name?: string
  bgUrls?: string[]
}

const TARGETS: Record<Move, number> = { exit: -w1(125), second: w1(40), third: w1(80), reentry: w1(80) }
const SIZE = { width: w1(127), height: w1(80) }

function Card({ card: { move, zIndex }, entry, start }: { card: StripCard; entry?: Entry; start: number }) {
  const [translateX] = useState(() => new Animated.Value(start))
  useEffect(() => {
    if (!move) return
    // It comes back behind the others, and must not cross the strip on its way.
    if (move === 'reentry') translateX.setValue(TARGETS.reentry)
    else
      Animated.timing(translateX, { toValue: TARGETS[move], duration: 700, useNativeDriver: false }).start()
  }, [move, translateX])
  return (
    <Animated.View style={[styles.card, { zIndex, transform: [{ translateX }] }]}>
      {Boolean(entry?.bgUrls?.[0]) && <NetImage source={toSource(entry?.bgUrls?.[0])} {...SIZE} />}
      <AppText style={styles.badge}>标杆企业</AppText>
      <View style={styles.band}>
        <GradientGround from={`${colors.text}00`} to={colors.black} />
        <AppText numberOfLines={1} style={styles.name}>
          {entry?.name}
        </AppText>
      </View>
    </Animated.View>
  )
}

/** Five benchmark enterprises that take turns in a stack of four cards. */
export function BenchmarkMerchantStrip({ entries }: { entries: Entry[] }) {
  const [{ cards }, setStrip] = useState({ cards: FIRST_CARDS, counter: 0 })
  useEvery(2500, () =>
    setStrip(({ cards, counter }) => ({ cards: stepCards(cards, counter), counter: counter + 1 })),
  )
  return (
    <View style={styles.strip}>
      {cards.map((card, place) => (
        <Card
          key={place}
          card={card}
          entry={entries[card.entry]}
          start={place ? TARGETS.third : TARGETS.second}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { width: w1(207), height: SIZE.height, overflow: 'hidden' },
  card: {
    ...SIZE,
    position: 'absolute',
    overflow: 'hidden',
    borderRadius: radius.control,
    backgroundColor: colors.line,
  },
  badge: {
    ...type.tiny,
    position: 'absolute',
    minWidth: w1(48),
    textAlign: 'center',
    borderBottomRightRadius: radius.control,
    color: colors.onMain,
    backgroundColor: colors.main,
  },
  band: { position: 'absolute', bottom: 0, width: '100%', height: w1(24), justifyContent: 'center' },
  name: { ...type.tiny, maxWidth: w1(110), marginLeft: w1(8), color: colors.onMain },
})
