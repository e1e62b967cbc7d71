import { StyleSheet, View } from 'react-native'
import { BackButton } from '../bars/BackButton'
import { NavBar } from '../bars/NavBar'
import { colors } from '../theme'
import { FramedCamera } from './FramedCamera'

interface Props {
  title: string
  hint: string
  warning: string
  /** Called with the path of the picture. */
  onPhoto: (path: string) => void
}

/** The page of a screen that takes a photo of a card. */
export function CardCamera({ title, hint, warning, onPhoto }: Props) {
  return (
    <View style={styles.page}>
      <NavBar leftView={<BackButton />} titleView={title} />
      <FramedCamera hint={hint} warning={warning} onPress={onPhoto} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
