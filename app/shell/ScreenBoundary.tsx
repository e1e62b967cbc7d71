import { Component, type ComponentType, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../component/bars/BackButton'
import { NavBar } from '../component/bars/NavBar'
import { ErrorStateView } from '../component/states/ErrorStateView'
import { colors } from '../component/theme'
import { emit } from '../core/events'

const leave = () => emit('NavView', { func: 'pop' })

/** Keeps the fault of one screen from taking the whole client down: it can be tried again, or left. */
class ScreenBoundary extends Component<{ name?: string; children: ReactNode }, { failed: boolean }> {
  state = { failed: false }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  componentDidCatch(error: unknown) {
    // Journeys listen for this line, and fail on it.
    console.error(`the screen ${this.props.name} failed`, error)
  }

  private retry = () => this.setState({ failed: false })

  render() {
    if (!this.state.failed) return this.props.children
    return (
      <View style={styles.page}>
        <NavBar leftView={<BackButton onPress={leave} />} />
        <ErrorStateView title="页面出错了，点击重试" onPress={this.retry} />
      </View>
    )
  }
}

export const bounded = (Screen: ComponentType<any>): ComponentType<any> =>
  function BoundedScreen(props: { route?: { name: string } }) {
    return (
      <ScreenBoundary name={props.route?.name}>
        <Screen {...props} />
      </ScreenBoundary>
    )
  }

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.page } })
