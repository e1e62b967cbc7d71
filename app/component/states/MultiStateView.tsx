import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { EmptyStateView } from './EmptyStateView'
import { ErrorStateView } from './ErrorStateView'
import { LoadingStateView } from './LoadingStateView'
import { type PageState, PageStatus } from './multiStateConfig'
import type { StatePictureProps } from './StatePicture'

interface Props {
  status?: PageState
  renderContentView?: () => ReactNode
  borderRadius?: number
  /** With `height`: the size of the content, which else fills its parent. */
  width?: number
  height?: number
  loadingHint?: string
  loadingIndicatorColor?: string
  loadingContainerBgColor?: string
  initHint?: string
  initIndicatorColor?: string
  initContainerBgColor?: string
  emptyText?: string
  emptyImgSource?: StatePictureProps['source']
  emptyBtnText?: string
  emptyTextStyle?: StyleProp<TextStyle>
  emptyButtonStyle?: StyleProp<ViewStyle>
  emptyBgColor?: string
  onEmptyPress?: () => void
  errorText?: string
  errorImgSource?: StatePictureProps['source']
  errorTextStyle?: StyleProp<TextStyle>
  errorBgColor?: string
  onErrorPress?: () => void
  /** In the state `error`: keeps the content under the error view. */
  renderErrorWithContent?: boolean
  renderLoadingView?: () => ReactNode
  renderEmptyView?: () => ReactNode
  renderErrorView?: () => ReactNode
}

const errorView = (props: Props) =>
  props.renderErrorView ? (
    props.renderErrorView()
  ) : (
    <ErrorStateView
      title={props.errorText}
      imgSource={props.errorImgSource}
      textStyle={props.errorTextStyle}
      backgroundColor={props.errorBgColor}
      onPress={props.onErrorPress}
    />
  )

/** Shows the state of a page's load: a loading box, nothing to show, a failure, or the content. */
export function MultiStateView(props: Props) {
  const { status = PageStatus.content, borderRadius = 8, width, height } = props

  if (status === PageStatus.init) {
    return props.renderLoadingView ? (
      props.renderLoadingView()
    ) : (
      <LoadingStateView
        loadingHint={props.initHint}
        indicatorColor={props.initIndicatorColor}
        containerBgColor={props.initContainerBgColor}
        borderRadius={borderRadius}
      />
    )
  }
  if (status === PageStatus.empty) {
    return props.renderEmptyView ? (
      props.renderEmptyView()
    ) : (
      <EmptyStateView
        title={props.emptyText}
        imgSource={props.emptyImgSource}
        btnText={props.emptyBtnText}
        textStyle={props.emptyTextStyle}
        buttonStyle={props.emptyButtonStyle}
        backgroundColor={props.emptyBgColor}
        onPress={props.onEmptyPress}
      />
    )
  }
  const failed = status === PageStatus.error
  if (failed && !props.renderErrorWithContent) return errorView(props)

  // Only a tile of a given size is clipped at its round corners.
  const size = width && height ? { width, height, overflow: 'hidden' as const } : styles.fill
  return (
    <View style={[size, { borderRadius }]}>
      {props.renderContentView?.()}
      {status === PageStatus.loading && (
        <LoadingStateView
          loadingHint={props.loadingHint}
          indicatorColor={props.loadingIndicatorColor}
          containerBgColor={props.loadingContainerBgColor}
          borderRadius={borderRadius}
        />
      )}
      {failed && <View style={StyleSheet.absoluteFill}>{errorView(props)}</View>}
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
