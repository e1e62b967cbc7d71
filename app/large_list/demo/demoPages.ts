import { w1 } from '../../component/screenScale'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { RequestPage } from '../CYListProps'
import type { LoadPage } from '../Pager'
import { isLastPage } from '../paging'
import { type DemoGoods, galleryCalls } from './galleryCalls'

const { galleryGoods } = service(galleryCalls)

/** Goods with the height of their row, or of their card in a waterfall. */
export type DrawnGoods = DemoGoods & { height: number }

const fetchPage = async (kind: string, index: number) => {
  const { success, message, data } = await galleryGoods(kind, index)
  if (!success) toast(message)
  return success ? data : null
}

export const rowsOf =
  (kind: string): RequestPage<DrawnGoods> =>
  async page =>
    (await fetchPage(kind, page))?.list.map(goods => ({ ...goods, height: w1(120) }))

export const cardsOf =
  (kind: string): RequestPage<DrawnGoods> =>
  async page =>
    (await fetchPage(kind, page))?.list.map(goods => ({ ...goods, height: w1(230 + (goods.id % 5) * 20) }))

/** For lists that are paged by their screen: the answer tells how many pages there are. */
export const loadTea: LoadPage<DemoGoods> = async page => {
  const answer = await fetchPage('茶叶', page)
  return answer && { rows: answer.list, last: isLastPage(answer) }
}
