import { useState } from 'react'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { openChat } from '../../core/routing/chat'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import type { GoodsEvent } from '../../core/types/goods'
import { IN_REVIEW } from '../../core/types/source'
import { goodsCover } from '../../core/utils/goodsMedia'
import { priceRange } from '../../core/utils/priceNumberUtils'
import { isManagedInApp } from '../agency/agencyCommands'
import { shelfCalls } from '../calls'
import { changeShelf, deleteGoods, hasUsableSource, openGoodsPage } from '../goodsCommands'
import type { RowHost } from '../list/ManagedList'
import { GoodHeaderView } from '../row/GoodHeaderView'
import { GoodInfoView } from '../row/GoodInfoView'
import { GoodsRow } from '../row/GoodsRow'
import { OptionButtonView } from '../row/OptionButtonView'
import { KindTag, PlayTag } from '../row/RowTag'
import {
  deadlineText,
  goodsNotes,
  goodsStateText,
  kindTag,
  shelfWord,
  sourceStateText,
} from '../row/rowFacts'
import { BrandLine } from './BrandLine'

const { setPriceChangedReaded } = service(shelfCalls)

interface Props {
  data: GoodsEvent
  /**
   * The agent's own list. It is missing where a brand looks at the goods (代理在售) and can only contact the
   * agent.
   */
  host?: RowHost
}

/** Goods that an agent sells of a brand's source. */
export function AgentGoodsItem({ data, host }: Props) {
  // The record is kept instead of a flag, because the list may reuse the row for other goods.
  const [opened, setOpened] = useState<GoodsEvent>()
  const { product, status } = data
  if (!product) return null
  const title = product.name || data.title

  const openPage = () => {
    setOpened(data)
    if (host) setPriceChangedReaded({ onshelfCode: data.onshelfCode }, messageReq)
    openGoodsPage(data)
  }
  const edit = () => {
    host?.menu.close()
    if (isManagedInApp(product) && hasUsableSource(data))
      openView('ActivityEdit', { data, editeType: '代理商品' })
  }
  const shelve = async () => {
    host!.menu.close()
    host!.showLoading()
    await changeShelf(data)
    host!.reload()
  }
  const remove = () => {
    host!.menu.close()
    deleteGoods(data, host!.showLoading, host!.reload)
  }

  return (
    <GoodsRow
      onPress={openPage}
      store={host && product.store && <BrandLine store={product.store} />}
      head={<GoodHeaderView product={product} />}
      notes={goodsNotes(data, true)}
      figure={`销售量：${data.totalNum ?? 0}`}
      buttons={
        host ? (
          <OptionButtonView status="编辑" optionHandle={edit} />
        ) : (
          <OptionButtonView status="联系代理" optionHandle={() => openChat(data.merchant?.userId)} />
        )
      }
      menu={host?.menu}
      menuEntries={[
        status !== IN_REVIEW && { label: `${shelfWord(status)}商品`, onPress: shelve },
        { label: '删除商品', isDanger: true, onPress: remove },
      ]}
    >
      <GoodInfoView
        image={goodsCover(data.fileJson || product.fileJson)}
        strStatus={goodsStateText(status)}
        productStrStatus={sourceStateText(product.status)}
        title={title}
        isUnread={data.priceChanged === 1 && opened !== data}
        stringPrice={priceRange(data.minPrice, data.maxPrice)}
        strEndTime={deadlineText(data.endTime)}
        tags={
          <>
            <KindTag text={kindTag(product.typeCode, data.addressType)} />
            <PlayTag text={data.typeCodeName} />
          </>
        }
      />
    </GoodsRow>
  )
}
