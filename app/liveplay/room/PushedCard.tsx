import { useModel } from '../../core/hooks/Model'
import type { GoodsEvent } from '../../core/types/goods'
import { FileCard } from '../files/fileRows'
import { ExplainingGoodsCard } from '../goods/goodsViews'
import { withGoods } from '../goods/openGoods'
import type { LiveRoom } from './LiveRoom'

/** The goods, or the file, that the host has pushed last. */
export function PushedCard({ room, onGoods }: { room: LiveRoom; onGoods: (goods: GoodsEvent) => void }) {
  const [{ merchanData, filedata }] = useModel(room)
  if (filedata) return <FileCard data={filedata} onPress={room.openPushedFile} onClose={room.hideCard} />
  if (!merchanData) return null
  return (
    <ExplainingGoodsCard
      data={merchanData}
      selectedOnPress={({ code }) => withGoods(code, onGoods)}
      cancelShow={room.hideCard}
    />
  )
}
