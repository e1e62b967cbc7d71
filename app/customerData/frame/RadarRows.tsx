import type { ComponentProps } from 'react'
import { useScreen } from '../../core/hooks/useScreen'
import { PagerList } from '../../large_list/PagerList'
import { PULL_PAUSE } from './RadarBoard'
import { RadarPullHeader } from './RadarFrame'

/** The rows of a `useRadarList`. */
export function RadarRows<T>(props: ComponentProps<typeof PagerList<T>>) {
  const { after } = useScreen()
  const { pager, paging } = props
  const refresh = () => {
    // 重新加载 answers at once. Only a pull shows that it waits.
    if (paging.failed) return pager.refresh()
    return new Promise<void>(resolve => {
      after(PULL_PAUSE, () => {
        resolve()
        pager.refresh()
      })
    })
  }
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
