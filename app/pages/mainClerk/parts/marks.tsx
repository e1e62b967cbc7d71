import { AppText } from '../../../component/text/AppText'
import { common } from './common'

/** A line of small grey text; nothing where there is no text. */
export function GreyLine({ children, lines = 1 }: { children?: string; lines?: number }) {
  return children ? (
    <AppText numberOfLines={lines} style={common.grey}>
      {children}
    </AppText>
  ) : null
}

export function NameText({ children }: { children?: string }) {
  return (
    <AppText numberOfLines={1} style={common.name}>
      {children}
    </AppText>
  )
}
