import { goodsCalls } from '../../core/calls/goods'
import { inTime } from '../../core/inTime'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { service } from '../../core/service'
import { AlertDialog } from '../../core/utils/alerts'

const { eventStorePage } = service(goodsCalls)

interface Ended {
  agentCode: string
  /** The brand, where all agencies with it end. */
  storeCode?: string
  /** The source, where only its agency ends. */
  productCode?: string
}

/** Asks before agencies end, and says how many of the agent's goods leave the shelf with them. */
export const askToEnd = async (
  question: string,
  { agentCode, storeCode, productCode }: Ended,
  onSure: () => void,
  sureText?: string,
): Promise<void> => {
  const isWanted = startOpening(`${question} ${agentCode} ${storeCode ?? productCode}`)
  const onSale = await withSign(
    inTime(
      eventStorePage({
        pageIndex: 1,
        pageLimit: 1,
        statuses: '[1]',
        storeCode: agentCode,
        productStoreCode: storeCode,
        productCode,
      }),
    ),
    isWanted,
  )
  if (!isWanted()) return
  const count = onSale?.success && onSale.data.count
  const loss = count ? `？相关的${count}件在售商品将会下架。` : ''
  AlertDialog('提示', `${question}${loss}`, onSure, null, sureText)
}
