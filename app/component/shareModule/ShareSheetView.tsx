import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { TouchPress } from '../buttons/TouchPress'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius } from '../theme'
import { ShareTargetButton } from './ShareTargetButton'
import type { ShareTarget } from './shareTargets'

interface Props<Channel extends string> {
  header: ReactNode
  targets: ShareTarget<Channel>[]
  onChannel: (channel: Channel) => void
  onCancel: () => void
  /** Draws a white card with margins, not a sheet across the whole screen. */
  floating?: boolean
  /** The buttons act on touch, not on release. */
  atTouch?: boolean
  /** The greatest number of buttons in a row. */
  columns?: number
}

/** The buttons of a share sheet and its cancel row. It stands in a `BottomPopup`. */
export function ShareSheetView<Channel extends string>({
  header,
  targets,
  onChannel,
  onCancel,
  floating,
  atTouch,
  columns = 4,
}: Props<Channel>) {
  const Button = atTouch ? TouchPress : Press
  return (
    // A tap on the sheet itself does not reach the backdrop.
    <Pressable accessible={false} tabIndex={-1} style={[styles.sheet, floating && styles.card]}>
      <View style={styles.header}>{header}</View>
      <View style={styles.targets}>
        {targets.map(target => (
          <ShareTargetButton
            key={target.channel}
            target={target}
            onChannel={onChannel}
            atTouch={atTouch}
            ground={floating ? colors.sunken : colors.surface}
            style={[styles.target, { width: `${100 / Math.min(columns, targets.length)}%` }]}
          />
        ))}
      </View>
      {floating && <View style={styles.gap} />}
      <Button
        guard={2000}
        activeOpacity={0.6}
        onPress={onCancel}
        style={[styles.cancel, !floating && styles.wideCancel]}
      >
        <AppText style={styles.cancelLabel}>取消</AppText>
      </Button>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
    cursor: 'auto',
  },
  card: {
    width: w1(343),
    marginLeft: w1(16),
    marginBottom: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  header: { minHeight: 30, marginTop: w1(10), alignItems: 'center', justifyContent: 'center' },
  targets: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: w1(16) },
  target: { marginBottom: w1(16) },
  gap: { height: w1(10), backgroundColor: colors.sunken },
  cancel: { height: w1(48), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  wideCancel: { height: 50 },
  cancelLabel: { fontSize: 16, color: colors.black },
})
