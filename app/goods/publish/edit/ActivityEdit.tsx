import { FormPage } from '../../../component/form/FormPage'
import { useAnswer } from '../../../core/hooks/useAnswer'
import type { GoodsEvent } from '../../../core/types/goods'
import type { EditeType } from '../../specification/fixed/publishedSkus'
import { GoodsEditForm } from './GoodsEditForm'
import { loadGoodsEdit } from './loadGoodsEdit'

export interface ActivityEditParams {
  data: Pick<GoodsEvent, 'code'>
  editeType?: EditeType
  isSelfSell?: boolean
}

/** Changes published goods: the enterprise's own, or those that it sells as an agent. */
export default function ActivityEdit({ data, editeType }: ActivityEditParams) {
  const loaded = useAnswer(() => loadGoodsEdit(data?.code ?? ''))
  if (loaded.data) return <GoodsEditForm {...loaded.data} editeType={editeType} />
  return <FormPage title="编辑商品" back status={loaded.status} onRetry={loaded.reload} />
}
