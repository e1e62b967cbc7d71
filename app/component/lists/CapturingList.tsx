import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react'
import { FlatList, type ListRenderItemInfo, type StyleProp, View, type ViewStyle } from 'react-native'
import { useChange, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'

export interface CapturingListHandle {
  scrollToEnd: () => void
}

interface Props<T> {
  data: T[]
  renderItem: (info: ListRenderItemInfo<T>) => ReactElement | null
  mStyle?: StyleProp<ViewStyle>
  /** Scrolls to the end a second after the items have changed. */
  scrollBottom?: boolean
  ref?: Ref<CapturingListHandle>
}

const always = () => true

/** A list that keeps its touches when it lies inside a sheet, a scroll view or a pager: its rows take them first. */
export function CapturingList<T>({ data, renderItem, mStyle, scrollBottom = false, ref }: Props<T>) {
  const { after } = useScreen()
  const list = useRef<FlatList<T>>(null)
  useImperativeHandle(ref, () => ({ scrollToEnd: () => list.current?.scrollToEnd() }))

  const showEnd = () => scrollBottom && after(1000, () => list.current?.scrollToEnd())
  useMount(showEnd)
  useChange(data, showEnd)

  return (
    <View style={mStyle}>
      <FlatList
        ref={list}
        data={data}
        renderItem={info => <View onStartShouldSetResponder={always}>{renderItem(info)}</View>}
        keyExtractor={(_, i) => `item${i}`}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
      />
    </View>
  )
}
