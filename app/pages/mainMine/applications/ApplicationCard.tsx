import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../../component/theme'
import { rowWindow } from '../../../core/pressGuard'

const rows = rowWindow()

interface Choice {
  label: string
  onPress: () => void
}

interface Props {
  accept: Choice
  refuse: Choice
  /** A tap on the applicant. */
  onPress?: () => void
  children: ReactNode
}

/** A card with an applicant, and the buttons that accept or refuse him. */
export function ApplicationCard({ accept, refuse, onPress, children }: Props) {
  return (
    <View testID="application" style={styles.card}>
      <Press guard={2000} onPress={onPress} style={styles.applicant}>
        {children}
      </Press>
      <View style={styles.buttons}>
        <Press once rows={rows} onPress={accept.onPress} style={[styles.button, styles.filled]}>
          <AppText style={styles.onFilled}>{accept.label}</AppText>
        </Press>
        <Press once rows={rows} onPress={refuse.onPress} style={styles.button}>
          <AppText style={type.note}>{refuse.label}</AppText>
        </Press>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginTop: w1(10),
    marginHorizontal: pageMargin,
    paddingHorizontal: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  applicant: { flexDirection: 'row', alignItems: 'flex-start', gap: w1(10), paddingVertical: w1(12) },
  buttons: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    gap: w1(10),
    paddingVertical: w1(10),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  button: {
    width: w1(80),
    height: w1(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.hint,
  },
  filled: { borderColor: colors.main, backgroundColor: colors.main },
  onFilled: { ...type.note, color: colors.onMain },
})
