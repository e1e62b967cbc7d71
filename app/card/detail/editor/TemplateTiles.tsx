import Lock from 'lucide-react-native/icons/lock'
import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { toSource } from '../../../core/utils/mediaAddress'
import type { MenuEntry } from '../layers/OwnerMenu'

export function Box({ title, note, children }: { title: string; note?: string; children: ReactNode }) {
  return (
    <View style={styles.box}>
      <AppText style={type.title}>{title}</AppText>
      <View style={styles.tiles}>{children}</View>
      {note && <AppText style={styles.note}>{note}</AppText>}
    </View>
  )
}

interface TileProps {
  label: string
  showsLabel?: boolean
  url?: string
  /** The address of a smaller picture that lies over the first. */
  cover?: string
  width?: number
  height?: number
  isChosen?: boolean
  isLocked?: boolean
  onPress: () => void
}

export function TemplateTile({
  label,
  showsLabel,
  url,
  cover,
  width = w1(100),
  height = w1(62),
  isChosen,
  isLocked,
  onPress,
}: TileProps) {
  return (
    <Press
      accessibilityLabel={label}
      aria-selected={isChosen}
      activeOpacity={isLocked ? 1 : 0.7}
      guard={300}
      onPress={onPress}
      style={styles.tile}
    >
      <View style={styles.picture}>
        <NetImage source={toSource(url)} width={width} height={height} />
        {cover && (
          <View style={[StyleSheet.absoluteFill, styles.centre]}>
            <Image source={toSource(cover)} style={{ width: width * 0.7, height: width * 0.7 }} />
          </View>
        )}
        {(isChosen || isLocked) && (
          <View style={[StyleSheet.absoluteFill, styles.centre, { backgroundColor: colors.shade }]}>
            {isLocked ? <Lock size={w1(18)} color={colors.onMain} /> : <SelectedMark size={w1(20)} />}
          </View>
        )}
      </View>
      {showsLabel && <AppText style={styles.note}>{label}</AppText>}
    </Press>
  )
}

export function UploadTile({ label, Icon, onPress }: MenuEntry) {
  return (
    <Press onPress={onPress} style={[styles.upload, styles.centre]}>
      <Icon size={w1(26)} color={colors.main} />
      <AppText style={styles.note}>{label}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  box: { gap: w1(12), padding: w1(12), borderRadius: radius.card, backgroundColor: colors.surface },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(9) },
  tile: { alignItems: 'center', gap: w1(4) },
  picture: { borderRadius: radius.control, overflow: 'hidden' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  upload: {
    flex: 1,
    height: w1(84),
    gap: w1(6),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.hint,
    borderRadius: radius.control,
  },
  note: { ...type.note, color: colors.muted },
})
