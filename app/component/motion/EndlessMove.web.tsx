import { useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import type { EndlessMoveProps } from './EndlessMove'

/** The browser moves it by itself. `Animated` would draw it with React at every frame. */
export function EndlessMove({ move, duration, returns = false, ...rest }: EndlessMoveProps) {
  const view = useRef<View>(null)
  const [name, from, to] = move
  useLayoutEffect(() => {
    const unit = name === 'translateY' ? 'px' : ''
    const step = (value: number | string) =>
      name === 'opacity' ? { opacity: value } : { transform: `${name}(${value}${unit})` }
    const movement = (view.current as unknown as HTMLElement).animate([step(from), step(to)], {
      duration: returns ? duration / 2 : duration,
      direction: returns ? 'alternate' : 'normal',
      easing: returns ? 'ease-in-out' : 'linear',
      iterations: Number.POSITIVE_INFINITY,
    })
    return () => movement.cancel()
  }, [name, from, to, duration, returns])
  return <View {...rest} ref={view} />
}
