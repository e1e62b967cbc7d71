import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors } from '../component/theme'
import { BUSINESS, SHOPPING } from '../core/config'
import { emit } from '../core/events'
import { d, save } from '../core/state'
import { configureStore, switchModeAction } from '../core/store'
import { BaseScreen } from '../shell/BaseScreen'
import { selectTab } from '../shell/navigator'
import { TabIcon } from './TabIcon'
import { TAB_BADGES, type TabRow, tabsOf } from './tabs'

interface Props {
  mode: string
}

interface State {
  /** The highlighted tab of each mode. */
  selected: Record<string, string>
  counts: number[]
}

const HOME = 'MainHome'
const LOGINS = ['Login', 'LoginPhone', 'Register']
const firstTabs = () => ({ [SHOPPING]: HOME, [BUSINESS]: 'MyBusinessCardList' })

interface ItemProps {
  row: TabRow
  place: number
  count: number
  isSelected: boolean
  onPress: () => void
}

function Item({ row, place, count, isSelected, onPress }: ItemProps) {
  const color = isSelected ? colors.main : colors.title
  return (
    <Press style={styles.item} guard={0} onPress={onPress} role="tab" aria-selected={isSelected}>
      <TabIcon
        name={row.icon}
        color={color}
        filled={isSelected}
        badge={TAB_BADGES[place].type}
        count={count}
      />
      <AppText fontSize={12} style={{ color }}>
        {row.label}
      </AppText>
    </Press>
  )
}

/** The floating bar over the main tabs. */
export class TabBar extends BaseScreen<object, State, Props> {
  state: State = {
    selected: firstTabs(),
    counts: TAB_BADGES.map(({ event }) => d[event] ?? 0),
  }
  private preRouteName = ''

  componentDidMount() {
    this.listen('Logout', this.returnToShopping)
    this.listen('TabJump', ({ tabName }) => this.highlight(tabName))
    this.listen('ChooseClient', options => this.chooseClient(options?.notSwitchClient))
    TAB_BADGES.forEach(({ event }, place) => {
      this.listen(event, count =>
        this.setState(({ counts }) => ({
          counts: counts.map((old, i) => (i === place ? Number(count) : old)),
        })),
      )
    })
  }

  componentDidUpdate(before: Props) {
    if (before.mode !== this.props.mode) this.setState({ selected: firstTabs() })
  }

  private highlight(tabName: string) {
    const known = tabsOf(this.props.mode).some(({ name }) => name === tabName)
    const name = known ? tabName : tabsOf(this.props.mode)[0].name
    this.setState(({ selected }) => ({ selected: { ...selected, [this.props.mode]: name } }))
  }

  private press(name: string) {
    if (!d.user && name !== HOME) {
      selectTab(HOME)
      return this.openView('Login')
    }
    selectTab(name)
    if (name === HOME && this.preRouteName === HOME) emit('MainHomeToTop')
    this.preRouteName = name
    this.highlight(name)
  }

  /** At once: the login opens right after, and nothing that comes later may close it again. */
  private returnToShopping = () => {
    emit('NavView', { func: 'popToTop' })
    if (this.props.mode === BUSINESS) {
      configureStore().dispatch(switchModeAction(SHOPPING))
      save('switchMode', SHOPPING)
      d.switchMode = SHOPPING
    }
    selectTab(HOME)
    this.setState({ selected: firstTabs() })
  }

  /** Closes the login screens and lets the user choose a role, once a start. */
  private chooseClient(notSwitchClient?: boolean) {
    if (d.showChoose) return
    while (d.scenes.length > 1 && LOGINS.includes(d.scenes.at(-1)!.routeName)) {
      emit('NavView', { func: 'pop' })
    }
    d.showChoose = true
    if (!notSwitchClient) this.after(100, () => this.openView('ChooseClient'))
  }

  renderContentView() {
    const { mode } = this.props
    return (
      <View style={styles.bar} role="tablist">
        {tabsOf(mode).map((row, place) => (
          <Item
            key={row.name}
            row={row}
            place={place}
            count={this.state.counts[place]}
            isSelected={this.state.selected[mode] === row.name}
            onPress={() => this.press(row.name)}
          />
        ))}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: w1(20),
    alignSelf: 'center',
    width: w1(327),
    paddingVertical: w1(8),
    flexDirection: 'row',
    borderRadius: w1(40),
    backgroundColor: colors.surface,
    boxShadow: '0 4px 20px rgba(20, 40, 90, 0.14)',
  },
  item: { flex: 1, alignItems: 'center', gap: w1(2) },
})
