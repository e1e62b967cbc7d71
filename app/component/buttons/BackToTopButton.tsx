import ArrowUpToLine from 'lucide-react-native/icons/arrow-up-to-line'
import { Component } from 'react'
import { StyleSheet } from 'react-native'
import { w } from '../screenScale'
import { colors, shadow } from '../theme'
import { Press } from './Press'

/** Floats over a list and scrolls it back to its top; the holder shows it once that is far away. */
export class BackToTopButton extends Component<{ callback?: (() => void) | null }, { option: boolean }> {
  state = { option: false }

  showTopView(option: boolean): void {
    if (option !== this.state.option) this.setState({ option })
  }

  render() {
    if (!this.state.option) return null
    return (
      <Press onPress={this.props.callback} accessibilityLabel="回到顶部" style={styles.button}>
        <ArrowUpToLine size={w(60)} color={colors.text} strokeWidth={1.8} />
      </Press>
    )
  }
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 16,
    bottom: 100,
    width: w(130),
    height: w(130),
    borderRadius: w(65),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
    ...shadow.float,
  },
})
