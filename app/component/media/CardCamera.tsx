import { StyleSheet, View } from 'react-native'
import { BaseScreen } from '../../shell/BaseScreen'
import { NavBar } from '../bars/NavBar'
import { colors } from '../theme'
import { FramedCamera } from './FramedCamera'

export interface CardCameraParams {
  /** Receives the path of the picture, just before the screen closes. */
  onPress?: (path: string) => void
}

/** A screen that takes a photo of a card. */
export abstract class CardCamera<P extends CardCameraParams = CardCameraParams> extends BaseScreen<P> {
  protected abstract words: { title: string; hint: string; warning: string }

  private take = (path: string) => {
    const { onPress } = this.params
    if (!onPress) return
    onPress(path)
    this.exitView()
  }

  renderContentView() {
    const { title, hint, warning } = this.words
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView={title} />
        <FramedCamera hint={hint} warning={warning} onPress={this.take} />
      </View>
    )
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
