import { useEffect, useRef } from 'react'
import { PosterPageView } from './PosterPageView'
import type { PosterChoice } from './posterOrder'

interface Props extends PosterChoice {
  width: number
  height: number
  /** Where the poster stands: handed back with its address. */
  index: number
  num: number
  callback: (index: number, num: number, url: string) => void
}

/** One of several posters that are made together: it is ordered as soon as it appears. */
export function GoodsSetPosterPage({ index, num, callback, ...page }: Props) {
  const view = useRef<PosterPageView>(null)
  useEffect(() => {
    view.current?.requestPosterData()
  }, [])
  return <PosterPageView {...page} ref={view} callback={url => callback(index, num, url)} />
}
