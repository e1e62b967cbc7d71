import type { LucideIcon } from 'lucide-react-native'
import type { ReactNode } from 'react'
import type { RouteName } from '../../core/types/navigation'
import type { BusinessRoute } from '../../switch/business/BusinessRouter'

/** The tints of the icons. */
export const BLUE = '#2E6DFF'
export const ORANGE = '#FF8A1F'
export const GREEN = '#16B37A'
export const VIOLET = '#7B61FF'
export const RED = '#FF5A4D'

/** One function of the workbench: an icon with its label. */
export interface GridEntry {
  name: string
  /** A route, or a function of the business router. */
  key: RouteName | BusinessRoute
  icon: LucideIcon
  /** Colour of the icon; without one it is dark. */
  tint?: string
  /** What the screen gets. */
  option?: object
  options?: object
  /** A count, or true for a plain mark. */
  redNum?: number | boolean
  redType?: 'circle' | 'custom' | 'numberByBorder'
  redView?: ReactNode
  /** Either one draws the label grey. */
  forbid?: boolean
  isGrey?: boolean
}
