/*
 * Draws the icon of a file kind in its colour, on a rounded square tinted with the same colour.
 * The kind comes in as a name and one table gives both icon and colour, so the component decides
 * nothing itself.
 */
import type { LucideIcon } from 'lucide-react-native'
import BookText from 'lucide-react-native/icons/book-text'
import Clapperboard from 'lucide-react-native/icons/clapperboard'
import FileText from 'lucide-react-native/icons/file-text'
import FileType from 'lucide-react-native/icons/file-type'
import Image from 'lucide-react-native/icons/image'
import MapPin from 'lucide-react-native/icons/map-pin'
import Music from 'lucide-react-native/icons/music'
import Presentation from 'lucide-react-native/icons/presentation'
import Rotate3d from 'lucide-react-native/icons/rotate-3d'
import Sheet from 'lucide-react-native/icons/sheet'
import { StyleSheet, View } from 'react-native'
import { colors } from '../../../component/theme'
import type { FileIconName } from './fileFacts'

const fileColors = {
  text: '#6B7A90',
  slides: '#FF8A1F',
  picture: '#12AFC2',
  video: '#7B61FF',
  music: '#F0508C',
}

/**
 * The Record type demands an entry for each icon name, so a new name in fileFacts does not compile
 * until it has a look here.
 */
const LOOKS: Record<FileIconName, [LucideIcon, string]> = {
  text: [FileText, fileColors.text],
  slides: [Presentation, fileColors.slides],
  sheet: [Sheet, colors.success],
  word: [FileType, colors.main],
  pdf: [BookText, colors.danger],
  picture: [Image, fileColors.picture],
  video: [Clapperboard, fileColors.video],
  music: [Music, fileColors.music],
  panorama: [Rotate3d, colors.main],
  place: [MapPin, colors.price],
}

/** The kind of a file, on a square of its colour. */
export function FileIcon({ name, size }: { name: FileIconName; size: number }) {
  // The suffix 1A is a hex alpha of 26/255, about a tenth. It works only after a six-digit hex
  // colour, which binds the theme colours used above as well.
  const [Icon, color] = LOOKS[name]
  const square = { width: size, height: size, borderRadius: size / 4, backgroundColor: `${color}1A` }
  return (
    <View style={[styles.square, square]}>
      <Icon size={size * 0.55} color={color} strokeWidth={1.7} />
    </View>
  )
}

const styles = StyleSheet.create({ square: { alignItems: 'center', justifyContent: 'center' } })
