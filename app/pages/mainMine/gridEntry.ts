import type { LucideIcon } from 'lucide-react-native'
import type { ReactNode } from 'react'
import type { RouteName } from '../../core/types/navigation'
import type { BusinessRoute } from '../../switch/business/BusinessRouter'

export const iconColors = {
  blue: '#2E6DFF',
  orange: '#FF8A1F',
  green: '#16B37A',
  violet: '#7B61FF',
  red: '#FF5A4D',
  gold: '#C9963C',
}

/** One function of the workbench: an icon with its label. */
export interface GridEntry {
  name: string
  /** A route, or a function of the business router. */
  key: RouteName | BusinessRoute
  icon: LucideIcon
  /** Colour of the icon; without one it is dark. */
  tint?: string
  /** The parameters of the route. */
  options?: object
  /** A count, or true for a plain mark. */
  redNum?: number | boolean
  redType?: 'circle' | 'custom' | 'numberByBorder'
  redView?: ReactNode
  /** Either of the two makes the entry grey. */
  forbid?: boolean
  isGrey?: boolean
}
