import Ellipsis from 'lucide-react-native/icons/ellipsis'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ActionSheet } from '../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { NetImage } from '../../component/media/NetImage'
import { PlayMark } from '../../component/media/PlayMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../component/theme'
import type { LivePrecast, LiveRecordingFile } from '../../core/types/live'
import { format } from '../../core/utils/dates'
import { look } from '../room/look'

interface Props {
  cover?: string
  title?: string
  line: string
  /** A label on the cover. */
  tag?: string
  isVideo?: boolean
  onPress?: () => void
  button?: [label: string, onPress: () => void]
  /** The entries of the menu behind the three dots, with their handlers. */
  menu?: Record<string, () => void>
}

/** The card of a recording, a pre-broadcast, or a room on air. */
export function CoverCard({ cover, title, line, tag, isVideo, onPress, button, menu = {} }: Props) {
  const [isMenuOpen, setMenuOpen] = useState(false)
  const labels = Object.keys(menu)
  const choose = (index: number) => {
    setMenuOpen(false)
    menu[labels[index]]?.()
  }
  return (
    <View style={styles.card}>
      <Press onPress={onPress} style={styles.face}>
        <View>
          <NetImage source={{ uri: cover }} width={w1(88)} height={w1(88)} borderRadius={radius.control} />
          {isVideo && (
            <View style={[StyleSheet.absoluteFill, look.centre]}>
              <PlayMark size={w1(32)} />
            </View>
          )}
          {tag && <AppText style={[look.tiny, styles.tag]}>{tag}</AppText>}
        </View>
        <View style={styles.words}>
          <AppText numberOfLines={1} style={type.title}>
            {title}
          </AppText>
          <AppText style={styles.line}>{line}</AppText>
        </View>
      </Press>
      <View style={[look.row, styles.actions]}>
        {button && (
          <Press onPress={button[1]} style={styles.button}>
            <AppText style={styles.label}>{button[0]}</AppText>
          </Press>
        )}
        {labels.length > 0 && (
          <Press onPress={() => setMenuOpen(true)} accessibilityLabel="更多操作" hitSlop={w1(8)}>
            <Ellipsis size={w1(20)} color={colors.muted} />
          </Press>
        )}
      </View>
      <BottomPopup visible={isMenuOpen} onClose={() => setMenuOpen(false)}>
        <ActionSheet mText={labels} timeOut={300} callback={choose} />
      </BottomPopup>
    </View>
  )
}

type Actions = Pick<Props, 'onPress' | 'button' | 'menu' | 'tag'>

export function LivePrecastItem({ data, ...actions }: Actions & { data: LivePrecast }) {
  return (
    <CoverCard
      cover={data.bgUrl}
      title={data.title}
      line={`开播：${format(data.beginTime * 1000, 'YYYY-MM-DD HH:mm')}`}
      {...actions}
    />
  )
}

export function RecordingItem({ data, ...actions }: Actions & { data: LiveRecordingFile }) {
  return (
    <CoverCard
      isVideo
      cover={data.file_bg}
      title={data.file_name}
      line={data.createdTime ? format(data.createdTime, 'YYYY-MM-DD HH:mm') : ''}
      {...actions}
    />
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    marginTop: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  face: { flexDirection: 'row', gap: w1(12), padding: w1(12) },
  words: { flex: 1, gap: w1(4) },
  line: { ...type.note, color: colors.muted },
  tag: {
    position: 'absolute',
    top: w1(4),
    left: w1(4),
    paddingHorizontal: w1(6),
    paddingVertical: w1(1),
    borderRadius: radius.tag,
    backgroundColor: colors.price,
  },
  actions: { position: 'absolute', right: w1(12), bottom: w1(12), gap: w1(14) },
  button: {
    paddingVertical: w1(5),
    paddingHorizontal: w1(14),
    borderWidth: 1,
    borderColor: colors.main,
    borderRadius: radius.pill,
  },
  label: { ...type.note, color: colors.main },
})
