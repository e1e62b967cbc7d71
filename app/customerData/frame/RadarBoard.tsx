import { type ReactNode, useState } from 'react'
import { ScrollView } from 'react-native'
import { useMount, useNewDay } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { PullArea } from '../../large_list/PullArea'
import { RadarFrame, RadarPullHeader } from './RadarFrame'

/** Milliseconds between a pull and its load. */
export const PULL_PAUSE = 1000

interface Props {
  title: string
  /** Runs when the screen opens, when a new day begins, and a moment after a pull. */
  load: () => void
  /** Runs before the load of a pull. The load of a new day, which nobody has asked for, takes nothing away if it fails. */
  clear?: () => void
  children: ReactNode
}

/** The page of a board or an overview. */
export function RadarBoard({ title, load, clear, children }: Props) {
  const { after } = useScreen()
  const [isRefreshing, setRefreshing] = useState(false)
  useMount(load)
  useNewDay(load)

  const refresh = () => {
    setRefreshing(true)
    after(PULL_PAUSE, () => {
      setRefreshing(false)
      clear?.()
      load()
    })
  }
  return (
    <RadarFrame title={title}>
      <PullArea refreshing={isRefreshing} onRefresh={refresh} Header={RadarPullHeader}>
        {control => (
          <ScrollView refreshControl={control} showsVerticalScrollIndicator={false}>
            {children}
          </ScrollView>
        )}
      </PullArea>
    </RadarFrame>
  )
}
