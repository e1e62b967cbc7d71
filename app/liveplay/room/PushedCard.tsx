import { useModel } from '../../core/hooks/Model'
import type { GoodsEvent } from '../../core/types/goods'
import { FileCard } from '../files/fileRows'
import { ExplainingGoodsCard } from '../goods/goodsViews'
import { openWithGoods } from '../goods/openGoods'
import type { LiveRoom } from './LiveRoom'

/** The goods or the file that the host has pushed last. */
export function PushedCard({ room, onGoods }: { room: LiveRoom; onGoods: (goods: GoodsEvent) => void }) {
  const [{ pushedGoods, pushedFile }] = useModel(room)
  if (pushedFile) return <FileCard data={pushedFile} onPress={room.openPushedFile} onClose={room.hideCard} />
  if (!pushedGoods) return null
  return (
    <ExplainingGoodsCard
      data={pushedGoods}
      onPress={({ code }) => openWithGoods(code, onGoods)}
      onClose={room.hideCard}
    />
  )
}
