import { Component, createRef } from 'react'
import { Easing, StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { type SlideUpHandle, SlideUpView } from '../motion/SlideUpView'
import { AppText } from '../text/AppText'
import { colors, radius } from '../theme'
import { BottomPopup } from './BottomPopup'

const HEIGHT = 214
const BELOW = 34
const SLIDE = 500
/** Lets the grey of the panel through. */
const PRESSED = 0.4

interface Holder {
  setState: (state: { sex: string }) => void
}

interface State {
  hide: boolean
  title: string
  choices: string[]
}

/** Offers two values and writes the chosen one into the `sex` of the component that opened it. */
export class ChoiceSheet extends Component<object, State> {
  state: State = { hide: true, title: '', choices: [] }
  private holder?: Holder
  private panel = createRef<SlideUpHandle>()
  private leaving = false

  /** While the sheet is open, only its holder changes. */
  show(title: string, first: string, second: string, holder: Holder): void {
    this.holder = holder
    if (!this.state.hide) return
    this.leaving = false
    this.setState({ hide: false, title, choices: [first, second] })
  }

  /** Once a showing: while the panel sinks, a second tap meets another row. */
  private leave = (sex?: string) => {
    if (this.leaving) return
    this.leaving = true
    this.panel.current?.destory()
    if (sex) this.holder?.setState({ sex })
  }

  render() {
    const { hide, title, choices } = this.state
    return (
      <BottomPopup visible={!hide} backgroundColor="#383838CC">
        <SlideUpView
          ref={this.panel}
          bottomHeight={HEIGHT + BELOW}
          timeCount={SLIDE}
          easing={Easing.linear}
          callback={() => this.setState({ hide: true })}
        >
          <View style={styles.panel}>
            <View style={styles.head}>
              <AppText style={styles.title}>{title}</AppText>
            </View>
            {choices.map(choice => (
              <Press
                key={choice}
                activeOpacity={PRESSED}
                data={choice}
                onPress={this.leave}
                style={[styles.row, styles.line]}
              >
                <AppText style={styles.choice}>{choice}</AppText>
              </Press>
            ))}
            <View style={styles.gap} />
            <Press activeOpacity={PRESSED} onPress={() => this.leave()} style={styles.row}>
              <AppText style={styles.choice}>取消</AppText>
            </Press>
            <View style={styles.rest} />
          </View>
        </SlideUpView>
      </BottomPopup>
    )
  }
}

const styles = StyleSheet.create({
  panel: {
    width: 300,
    height: HEIGHT,
    marginBottom: BELOW,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.line,
  },
  head: { height: 55, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  title: { fontSize: 14, color: colors.muted },
  row: { height: 45, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  choice: { fontSize: 17, color: colors.danger },
  gap: { height: 10 },
  rest: { flex: 1, backgroundColor: colors.surface },
})
