import { pagedCache } from '../../../core/pagedCache'
import { cardApi } from '../cardApi'

export interface NewsMenu {
  type?: string
  typeName: string
}

/** Shows the enterprise's news types. The first time, those of the card that was opened last show until they arrive. */
export const loadNewsMenus = async (
  merchantCode: string,
  isFirst: boolean,
  show: (menus: NewsMenu[]) => void,
): Promise<void> => {
  const fresh = cardApi.getNewMenusList({ merchantCode, hidden: 1 }).catch(() => null)
  if (isFirst) show(await pagedCache.get({ key: '名片动态菜单' }).catch(() => []))
  const types = await fresh
  if (!types) return
  const menus = [{ typeName: '全部' }, ...types]
  pagedCache.set('名片动态菜单', menus)
  show(menus)
}
