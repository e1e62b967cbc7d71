import type { ComponentProps, ReactNode } from 'react'
import { RefreshControl, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BackButton } from '../bars/BackButton'
import { NavBar } from '../bars/NavBar'
import { MultiStateView } from '../states/MultiStateView'
import type { PageState } from '../states/multiStateConfig'
import { colors } from '../theme'
import { AboveKeyboard } from './AboveKeyboard'
import { ScrollContainer } from './ScrollContainer'

/** A function is called only while the content shows, so it may rely on what has been loaded. */
type Content = ReactNode | (() => ReactNode)

interface Props {
  /** Without `title`, `back`, `right` and `barProps` there is no title bar. */
  title?: ReactNode
  /** The way back: `true` closes the screen, a function does something else. A view replaces the button. */
  back?: ReactNode | (() => void)
  right?: ReactNode
  barProps?: ComponentProps<typeof NavBar>
  /** Stands under the title bar in every state and does not scroll: a search field, tabs, a notice. */
  header?: ReactNode
  status?: PageState
  /** A tap on the error view. */
  onRetry?: () => void
  emptyText?: string
  stateProps?: Omit<ComponentProps<typeof MultiStateView>, 'status' | 'renderContentView'>
  /** False where the content scrolls by itself: a list, `TopTabs`, a web page. */
  scroll?: boolean
  /** Turns on pull to refresh. */
  onRefresh?: () => void
  refreshing?: boolean
  scrollProps?: ComponentProps<typeof ScrollContainer>
  contentStyle?: StyleProp<ViewStyle>
  backgroundColor?: string
  /** Stands below the content and above the keyboard, and shows only with the content. */
  foot?: Content
  children?: Content
}

const render = (content: Content) => (typeof content === 'function' ? content() : content)

const backView = (back: Props['back']): ReactNode => {
  if (back === true) return <BackButton />
  return typeof back === 'function' ? <BackButton onPress={back} /> : back
}

/** The frame of a screen: title bar, state view, scrolling content and foot, all clear of the keyboard. */
export function Page({
  title,
  back,
  right,
  barProps,
  header,
  status,
  onRetry,
  emptyText,
  stateProps,
  scroll = true,
  onRefresh,
  refreshing = false,
  scrollProps,
  contentStyle,
  backgroundColor = colors.page,
  foot,
  children,
}: Props) {
  const renderContent = () => (
    <>
      {scroll ? (
        <ScrollContainer
          keyboardShouldPersistTaps="handled"
          refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
          style={styles.fill}
          contentContainerStyle={contentStyle}
          {...scrollProps}
        >
          {render(children)}
        </ScrollContainer>
      ) : (
        <View style={[styles.fill, contentStyle]}>{render(children)}</View>
      )}
      {render(foot)}
    </>
  )
  return (
    <AboveKeyboard style={{ backgroundColor }}>
      {Boolean(title || back || right || barProps) && (
        <NavBar leftView={backView(back)} titleView={title} rightView={right} {...barProps} />
      )}
      {header}
      <View style={styles.fill}>
        <MultiStateView
          status={status}
          emptyText={emptyText}
          onErrorPress={onRetry}
          {...stateProps}
          renderContentView={renderContent}
        />
      </View>
    </AboveKeyboard>
  )
}

/** The usual `foot`: a white bar around a `BigButton`, which brings its own margins. */
export function PageFoot({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return <View style={[styles.foot, style]}>{children}</View>
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  foot: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
})
