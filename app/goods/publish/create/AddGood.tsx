import { GoodsForm } from './GoodsForm'
import type { PublishParams } from './usePublishing'

/** Publishes physical goods with every section of the `GoodsForm`. */
export default function AddGood(params: PublishParams) {
  return <GoodsForm {...params} />
}
