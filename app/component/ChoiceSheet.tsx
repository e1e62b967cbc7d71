import { Component, createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from './AppText'
import { BottomPopup } from './BottomPopup'
import { Press } from './Press'
import { type SlideUpHandle, SlideUpView } from './SlideUpView'
import { colors, radius } from './theme'

const HEIGHT = 214
const SLIDE = 500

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

  /** While the sheet is open, only its holder changes. */
  show(title: string, first: string, second: string, holder: Holder): void {
    this.holder = holder
    if (this.state.hide) this.setState({ hide: false, title, choices: [first, second] })
  }

  private choose = (sex: string) => {
    this.panel.current?.destory()
    this.holder?.setState({ sex })
  }

  render() {
    const { hide, title, choices } = this.state
    return (
      <BottomPopup visible={!hide} backgroundColor="#383838CC">
        <SlideUpView
          ref={this.panel}
          bottomHeight={HEIGHT}
          timeCount={SLIDE}
          callback={() => this.setState({ hide: true })}
        >
          <View style={styles.panel}>
            <View style={styles.head}>
              <AppText style={styles.title}>{title}</AppText>
            </View>
            {choices.map(choice => (
              <Press key={choice} onPress={() => this.choose(choice)} style={[styles.row, styles.line]}>
                <AppText style={styles.choice}>{choice}</AppText>
              </Press>
            ))}
            <View style={styles.gap} />
            <Press onPress={() => this.panel.current?.destory()} style={styles.row}>
              <AppText style={styles.choice}>取消</AppText>
            </Press>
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
    marginBottom: 34,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  head: { height: 55, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 14, color: colors.muted },
  row: { height: 45, alignItems: 'center', justifyContent: 'center' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  choice: { fontSize: 17, color: colors.danger },
  gap: { height: 10, backgroundColor: colors.sunken },
})
