import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { useWhileInView } from '../../core/hooks/useWhileInView'
import { onBackKey } from '../../core/native/backKey'

/**
 * Stands in a panel that lies over a screen or a tab and is no modal layer. The back key then calls `onPress`,
 * which usually closes the panel, and does not leave the screen.
 */
export function BackKey({ onPress }: { onPress: () => void }) {
  const press = useEffectEvent(onPress)
  useWhileInView(
    () =>
      onBackKey(() => {
        press()
        return true
      }),
    [],
  )
  return null
}
