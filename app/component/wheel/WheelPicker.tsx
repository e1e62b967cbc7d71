import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { BottomPopup } from '../dialogs/BottomPopup'
import { SlideUpView } from '../motion/SlideUpView'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius } from '../theme'
import { Wheel } from './Wheel'

const ROW = w1(31)

const confirmColor = '#2F95FB'

type Columns = string[][]

interface WheelsProps {
  title?: string
  /** The entries of every wheel; a function when they depend on what is chosen. */
  columns: Columns | ((chosen: readonly string[]) => Columns)
  /** What the wheels show when they open. */
  chosen: readonly string[]
  /** Corrects an impossible choice, such as 31 February, while the wheels turn. */
  correct?: (chosen: readonly string[]) => string[]
  loops?: boolean
  fontSize?: number
  /** Receives the entry of every wheel. */
  onConfirm: (chosen: string[]) => void
  onCancel: () => void
}

interface Props extends WheelsProps {
  visible: boolean
}

/** The sheet of wheels with which dates, times, areas and other values are picked. */
export function WheelPicker({ visible, ...wheels }: Props) {
  return (
    <BottomPopup visible={visible} onClose={wheels.onCancel}>
      <SlideUpView bottomHeight={ROW * 10} timeCount={220}>
        <Wheels {...wheels} />
      </SlideUpView>
    </BottomPopup>
  )
}

function Wheels({
  title = '',
  columns,
  chosen: start,
  correct = chosen => [...chosen],
  loops = true,
  fontSize,
  onConfirm,
  onCancel,
}: WheelsProps) {
  /** Replaces entries that their wheel no longer has, from the first wheel to the last. */
  const settle = (wanted: readonly string[]) => {
    const entries = typeof columns === 'function' ? columns : () => columns
    const chosen = [...wanted]
    let shown = entries(chosen)
    for (let i = 0; i < shown.length; i++) {
      if (!shown[i].includes(chosen[i])) chosen[i] = shown[i][0]
      shown = entries(chosen)
    }
    return { shown, chosen: correct(chosen) }
  }
  const [{ shown, chosen }, setState] = useState(() => settle(start))

  return (
    // The backdrop closes the sheet; taps between the wheels must not reach it.
    <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
      <View style={styles.bar}>
        <Press onPress={onCancel} style={styles.action}>
          <AppText style={styles.cancel}>取消</AppText>
        </Press>
        <AppText numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <Press readsForm onPress={() => onConfirm(chosen)} style={styles.action}>
          <AppText style={styles.confirm}>确认</AppText>
        </Press>
      </View>
      <View style={styles.wheels}>
        <View style={styles.band} />
        {shown.map((entries, column) => (
          <Wheel
            key={column}
            entries={entries}
            chosen={Math.max(0, entries.indexOf(chosen[column]))}
            onChoose={index =>
              setState(settle(chosen.map((one, i) => (i === column ? entries[index] : one))))
            }
            rowHeight={ROW}
            fontSize={fontSize}
            loops={loops}
          />
        ))}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'stretch',
    cursor: 'auto',
    paddingBottom: w1(24),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: w1(48),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  action: { height: '100%', justifyContent: 'center', paddingHorizontal: w1(20) },
  title: { flex: 1, textAlign: 'center', fontSize: 16, fontWeight: '500', color: colors.title },
  cancel: { fontSize: 16, color: colors.text },
  confirm: { fontSize: 16, color: confirmColor },
  wheels: { flexDirection: 'row', paddingHorizontal: w1(12) },
  band: {
    position: 'absolute',
    left: w1(12),
    right: w1(12),
    top: ROW * 3,
    height: ROW,
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
