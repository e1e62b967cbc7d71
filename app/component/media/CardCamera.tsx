import { StyleSheet, View } from 'react-native'
import { useScreen } from '../../core/hooks/useScreen'
import { BackButton } from '../bars/BackButton'
import { NavBar } from '../bars/NavBar'
import { colors } from '../theme'
import { FramedCamera } from './FramedCamera'

export interface CardCameraParams {
  /** Receives the path of the picture, just before the screen closes. */
  onPress?: (path: string) => void
}

interface Props extends CardCameraParams {
  title: string
  hint: string
  warning: string
}

/** The page of a screen that takes a photo of a card. */
export function CardCamera({ title, hint, warning, onPress }: Props) {
  const { exitView } = useScreen()
  const take = (path: string) => {
    if (!onPress) return
    onPress(path)
    exitView()
  }
  return (
    <View style={styles.page}>
      <NavBar leftView={<BackButton />} titleView={title} />
      <FramedCamera hint={hint} warning={warning} onPress={take} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
