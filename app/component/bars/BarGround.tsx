import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { StatusBarView } from './StatusBarView'

export interface BarHandle {
  /** Height of the whole bar; 0 before it is laid out. */
  getHeight: () => number
}

interface Props {
  backgroundColor: string
  /** Light text in the status bar, for dark bars. */
  statusBarIsWhite?: boolean
  children: ReactNode
  ref?: Ref<BarHandle>
}

/** The ground of every title bar, with room for the system status bar. */
export function BarGround({ backgroundColor, statusBarIsWhite, children, ref }: Props) {
  const height = useRef(0)
  useImperativeHandle(ref, () => ({ getHeight: () => height.current }))
  return (
    <View
      style={{ backgroundColor }}
      onLayout={event => {
        height.current = event.nativeEvent.layout.height
      }}
    >
      <StatusBarView isWhite={statusBarIsWhite} />
      {children}
    </View>
  )
}
