import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useEveryInView } from '../../core/hooks/lifetime'
import { colors } from '../theme'
import { AppText } from './AppText'
import { countdownText } from './countdownText'

interface Props {
  /** Epoch milliseconds. */
  endTime: number
  /** Called with true at every tick after the end. */
  callback?: (ended: true) => void
}

const now = () => Math.round(Date.now() / 1000)

/** The time left of an offer, inside a line of text. */
export function CountdownTimer({ endTime, callback }: Props) {
  const [nowTime, setNowTime] = useState(now)
  const left = Math.round(endTime / 1000) - nowTime
  useEveryInView(1000, () => {
    setNowTime(now())
    if (Math.round(endTime / 1000) - now() < 0) callback?.(true)
  })
  return <AppText style={styles.text}>{countdownText(left)}</AppText>
}

const styles = StyleSheet.create({
  text: { fontSize: 12, color: colors.price, fontVariant: ['tabular-nums'] },
})
