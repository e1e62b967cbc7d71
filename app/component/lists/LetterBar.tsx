import { useRef, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { spendTouch } from '../../core/native/spentTouch'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

const CELL = w1(18)

interface Props {
  letters: string[]
  /** Called while a finger moves over the letters, once for each. */
  onLetter: (index: number) => void
  /** Size of the box around the touched letter. */
  bubble?: number
}

/** The column of letters at the right edge of a list; the touched one shows large in the middle. */
export function LetterBar({ letters, onLetter, bubble = 50 }: Props) {
  const [touched, setTouched] = useState(-1)
  /** The upper end of the column on the screen. */
  const top = useRef(0)

  const touch = ({ nativeEvent }: GestureResponderEvent) => {
    const index = Math.floor((nativeEvent.pageY - top.current) / CELL)
    if (index === touched || !letters[index]) return
    setTouched(index)
    onLetter(index)
  }

  return (
    <View style={styles.layer}>
      {touched >= 0 && (
        <View style={[styles.bubble, { width: bubble, height: bubble }]}>
          <AppText style={styles.large}>{letters[touched]}</AppText>
        </View>
      )}
      <View
        style={styles.column}
        accessibilityLabel="字母索引"
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={event => {
          spendTouch()
          top.current = event.nativeEvent.pageY - event.nativeEvent.locationY
          touch(event)
        }}
        onResponderMove={touch}
        onResponderRelease={() => setTouched(-1)}
        onResponderTerminate={() => setTouched(-1)}
      >
        {letters.map((letter, i) => (
          <View key={letter} style={styles.cell}>
            <AppText style={[styles.letter, i === touched && styles.current]}>{letter}</AppText>
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  column: { width: 30, alignItems: 'center', cursor: 'pointer', userSelect: 'none' },
  // `locationY` is measured from the view under the finger: the column, as long as its cells take no touches.
  cell: {
    width: 20,
    height: CELL,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  letter: { ...type.tiny, fontSize: 11, color: colors.main, fontWeight: '500' },
  current: { fontWeight: '700' },
  bubble: {
    position: 'absolute',
    alignSelf: 'center',
    borderRadius: radius.card,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${colors.title}B3`,
  },
  large: { ...type.heading, color: colors.onMain },
})
