import { type Ref, useImperativeHandle, useRef } from 'react'
import { Easing, StyleSheet, View } from 'react-native'
import { useFields } from '../../core/hooks/useFields'
import { Press } from '../buttons/Press'
import { BottomPopup } from '../dialogs/BottomPopup'
import { type SlideUpHandle, SlideUpView } from '../motion/SlideUpView'
import { AppText } from '../text/AppText'
import { colors, radius } from '../theme'

const veilColor = '#383838CC'
const HEIGHT = 214
const BELOW = 34
const SLIDE = 500
/** Lets the grey of the panel through. */
const PRESSED = 0.4

interface Holder {
  setState: (state: { sex: string }) => void
}

export interface ChoiceSheetHandle {
  /** While the sheet is open, only its parent changes. */
  show(title: string, first: string, second: string, holder: Holder): void
}

/** Offers two values and writes the chosen one into the `sex` of the component that opened it. */
export function ChoiceSheet({ ref }: { ref?: Ref<ChoiceSheetHandle> }) {
  const [{ isOpen, title, choices }, change] = useFields({ isOpen: false, title: '', choices: [''] })
  const holder = useRef<Holder>(null)
  const panel = useRef<SlideUpHandle>(null)
  const isLeaving = useRef(false)

  useImperativeHandle(ref, () => ({
    show(newTitle, first, second, newHolder) {
      holder.current = newHolder
      if (isOpen) return
      isLeaving.current = false
      change({ isOpen: true, title: newTitle, choices: [first, second] })
    },
  }))

  /** Once a showing: while the panel sinks, a second tap meets another row. */
  const leave = (sex?: string) => {
    if (isLeaving.current) return
    isLeaving.current = true
    panel.current?.hide()
    if (sex) holder.current?.setState({ sex })
  }

  return (
    <BottomPopup visible={isOpen} backgroundColor={veilColor}>
      <SlideUpView
        ref={panel}
        bottomHeight={HEIGHT + BELOW}
        timeCount={SLIDE}
        easing={Easing.linear}
        callback={() => change({ isOpen: false })}
      >
        <View style={styles.panel}>
          <View style={styles.head}>
            <AppText style={styles.title}>{title}</AppText>
          </View>
          {choices.map(choice => (
            <Press
              key={choice}
              activeOpacity={PRESSED}
              data={choice}
              onPress={leave}
              style={[styles.row, styles.line]}
            >
              <AppText style={styles.choice}>{choice}</AppText>
            </Press>
          ))}
          <View style={styles.gap} />
          <Press activeOpacity={PRESSED} onPress={() => leave()} style={styles.row}>
            <AppText style={styles.choice}>取消</AppText>
          </Press>
          <View style={styles.rest} />
        </View>
      </SlideUpView>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  panel: {
    width: 300,
    height: HEIGHT,
    marginBottom: BELOW,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.line,
  },
  head: { height: 55, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  title: { fontSize: 14, color: colors.muted },
  row: { height: 45, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  choice: { fontSize: 17, color: colors.danger },
  gap: { height: 10 },
  rest: { flex: 1, backgroundColor: colors.surface },
})
