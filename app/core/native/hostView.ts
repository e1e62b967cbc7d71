import type { ComponentType } from 'react'
import { requireNativeComponent, UIManager } from 'react-native'

/** A view that the host application registers. Where it is missing, the stand-in serves. */
export const hostView = <Props extends object>(
  name: string,
  standIn: ComponentType<Props>,
): ComponentType<Props> =>
  UIManager.hasViewManagerConfig?.(name) ? (requireNativeComponent<Props>(name) as never) : standIn
