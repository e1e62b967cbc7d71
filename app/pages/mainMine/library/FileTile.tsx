/*
 * Draws one library file as a tile that hands the file back on a press or a long press. Whether
 * `kind` is given decides the whole look: a large card with size and date, or a small bare tile.
 * The height is computed apart from the component, so that the list can reserve the same space
 * before a tile is drawn.
 */
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../component/theme'
import type { FileKind, LibraryFile } from '../../../core/calls/library'
import { format } from '../../../core/utils/dates'
import { FileIcon } from './FileIcon'
import { type FileIconName, fileIcon, fileName, librarySize } from './fileFacts'

interface Props {
  data: LibraryFile
  /** The kind of the tab that shows the file. Without it, among all kinds, the tile is small: no card, size or date. */
  kind?: FileKind
  width: number
  onPress: (file: LibraryFile) => void
  onLongPress: (file: LibraryFile) => void
}

/**
 * Used when the extension is unknown: an odd file on the video tab gets the video icon. Kinds
 * without an entry pass undefined, and fileIcon then falls back to its own default, "text".
 */
const FALLBACKS: Partial<Record<FileKind, FileIconName>> = { video: 'video', audio: 'music' }

/** The size of a file and the day of its last change, at the ends of a line. */
export function FileFacts({ data }: { data: LibraryFile }) {
  return (
    <View style={styles.facts}>
      <AppText numberOfLines={1} style={styles.fact}>
        {librarySize(data.fileSize)}
      </AppText>
      <AppText numberOfLines={1} style={styles.fact}>
        {format(data.modifiedTime, 'YYYY-MM-DD')}
      </AppText>
    </View>
  )
}

/**
 * FolderIndex builds its initial item height on this too, so a tile's height must be changed here
 * and not in the styles.
 */
export const tileHeight = (kind?: FileKind): number => w1(kind ? 152 : 88)

/** One file in the grid of the library. */
export function FileTile({ data, kind, width, onPress, onLongPress }: Props) {
  // Pictures are loaded only on their own tab. Among all kinds `kind` is undefined, so a picture
  // shows its icon there.
  const side = w1(kind ? 56 : 45)
  return (
    <Press
      guard={2000}
      onPress={() => onPress(data)}
      onLongPress={() => onLongPress(data)}
      style={[styles.tile, kind && styles.card, { width, height: tileHeight(kind) }]}
    >
      {kind === 'picture' ? (
        <NetImage source={{ uri: data.url }} width={side} height={side} borderRadius={radius.control} />
      ) : (
        <FileIcon name={fileIcon(data, kind && FALLBACKS[kind])} size={side} />
      )}
      <AppText numberOfLines={2} style={styles.name}>
        {fileName(data.title)}
      </AppText>
      {kind && (
        <View style={styles.foot}>
          <FileFacts data={data} />
        </View>
      )}
    </Press>
  )
}

/**
 * The automatic top margin of `foot` pushes size and date to the bottom of the card, whether the
 * name takes one line or two.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: w1(8) },
  card: {
    paddingTop: w1(18),
    paddingBottom: w1(10),
    paddingHorizontal: w1(6),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  name: { ...type.note, textAlign: 'center' },
  foot: { alignSelf: 'stretch', marginTop: 'auto' },
  facts: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
  fact: { ...type.tiny, fontSize: 9, color: colors.hint },
})
