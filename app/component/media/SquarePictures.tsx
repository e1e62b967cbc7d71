import { LoopPager } from './LoopPager'
import { MediaThumb } from './MediaThumb'

interface Props {
  pictures: string[]
  side: number
  /** Called with the index of the page, from 0. */
  onTurn: (page: number) => void
  /** Called when the picture on show has come. */
  onLoaded?: () => void
}

/** The pictures at the top of a page, to swipe through; a tap opens them large. */
export function SquarePictures({ pictures, side, onTurn, onLoaded }: Props) {
  return (
    <LoopPager
      width={side}
      height={side}
      onTurn={onTurn}
      onLoaded={onLoaded}
      pages={pictures.map((uri, index) => (
        <MediaThumb
          key={uri}
          source={{ uri }}
          width={side}
          height={side}
          borderWidth={0}
          borderRadius={0}
          thumbnailRatio={1.2}
          list={pictures}
          index={index}
        />
      ))}
    />
  )
}
