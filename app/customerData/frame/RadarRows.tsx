import type { ComponentProps } from 'react'
import { useScreen } from '../../core/hooks/useScreen'
import { PagerList } from '../../large_list/PagerList'
import { PULL_PAUSE } from './RadarBoard'
import { RadarPullHeader } from './RadarFrame'

/** The rows of a `useRadarList`. */
export function RadarRows<T>(props: ComponentProps<typeof PagerList<T>>) {
  const { after } = useScreen()
  const refresh = () =>
    new Promise<void>(resolve => {
      after(PULL_PAUSE, () => {
        resolve()
        props.pager.refresh()
      })
    })
  return (
    <PagerList
      nearness={0.3}
      showsVerticalScrollIndicator={false}
      RefreshHeader={RadarPullHeader}
      onRefresh={refresh}
      {...props}
    />
  )
}
