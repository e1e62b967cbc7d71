import { useChange, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { PosterMaker } from './PosterMaker'
import { PosterPageView } from './PosterPageView'
import type { PosterChoice } from './posterOrder'

interface Props {
  choice: PosterChoice
  width: number
  height: number
  /** The poster can be fetched. */
  onReady: (url: string) => void
}

/** One of several posters that are made together: it is ordered as soon as it appears. */
export function GoodsSetPosterPage({ choice, width, height, onReady }: Props) {
  const screen = useScreen()
  const [{ url }, maker] = useModel(() => new PosterMaker(screen))
  useMount(() => maker.order(choice))
  useChange(url, () => url && onReady(url))
  return <PosterPageView maker={maker} width={width} height={height} />
}
