import { Component } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

const STAYS = 6000

interface Props {
  count?: number
  /** Goes before the text of the count. */
  content?: string
}

/** A strip that slides open at the top of a list to say what is new, and closes by itself. */
export class UpdateCountBanner extends Component<Props, { count: number; content: string }> {
  state = { count: this.props.count ?? 0, content: '' }
  private opening = new Animated.Value(0)
  private closings = new Set<ReturnType<typeof setTimeout>>()

  componentDidMount() {
    this.open()
  }

  componentWillUnmount() {
    for (const closing of this.closings) clearTimeout(closing)
  }

  setRefrshCount(count: number) {
    this.setState({ count })
    this.open()
  }

  setRefrshContent(content: string) {
    this.setState({ content })
    this.open()
  }

  private open() {
    this.slide(1, 1000)
    this.closings.add(setTimeout(() => this.slide(0, 400), STAYS))
  }

  private slide(toValue: number, duration: number) {
    Animated.timing(this.opening, { toValue, duration, useNativeDriver: false }).start()
  }

  render() {
    const { count, content } = this.state
    const text = content || this.props.content || (count > 0 ? `更新了${count}条消息` : '')
    if (!text) return null
    const height = this.opening.interpolate({ inputRange: [0, 1], outputRange: [0, w1(60)] })
    return (
      <Animated.View style={[styles.strip, { height }]}>
        <AppText style={styles.text}>{text}</AppText>
      </Animated.View>
    )
  }
}

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: `${colors.main}1A`,
  },
  text: { color: colors.main },
})
