import { Component, type ComponentType, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../component/bars/BackButton'
import { NavBar } from '../component/bars/NavBar'
import { ErrorStateView } from '../component/states/ErrorStateView'
import { colors } from '../component/theme'
import { useUnmount } from '../core/hooks/lifetime'
import { reportError } from '../core/reportError'
import { dismissOpener } from '../core/routing/openFor'

/** Keeps the fault of one screen from taking the whole client down: it can be tried again, or left. */
class ScreenBoundary extends Component<{ name?: string; children: ReactNode }, { failed: boolean }> {
  override state = { failed: false }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  override componentDidCatch(error: unknown) {
    reportError(`the screen ${this.props.name}`, error)
  }

  private retry = () => this.setState({ failed: false })

  override render() {
    if (!this.state.failed) return this.props.children
    return (
      <View style={styles.page}>
        <NavBar leftView={<BackButton />} />
        <ErrorStateView title="页面出错了" onPress={this.retry} />
      </View>
    )
  }
}

interface Props {
  /** Both come from the navigator. A screen that is drawn inside another one has its own props instead. */
  route?: { name: string; params?: { question?: number } }
  navigation?: unknown
}

/** Gives a screen the parameters of its route as props. Its opener hears when it closes without an answer. */
export const bounded = (Screen: ComponentType<any>): ComponentType<any> =>
  function BoundedScreen({ route, navigation: _, ...own }: Props) {
    const { question, ...params } = route?.params ?? {}
    useUnmount(() => dismissOpener(question))
    return (
      <ScreenBoundary name={route?.name}>
        <Screen {...own} {...params} />
      </ScreenBoundary>
    )
  }

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.page } })
