import { whyFailed } from '../core/answer'
import { sourceCalls } from '../core/calls/sources'
import { openView } from '../core/routing/open'
import { service } from '../core/service'
import { toast } from '../core/toast'
import { ON_SHELF, type SourceRecord } from '../core/types/source'
import { AlertDialog } from '../core/utils/alerts'
import { getTypeCodeType } from '../core/utils/productLabels'
import { isManagedInApp } from './agency/agencyCommands'
import { nextShelfStatus } from './row/rowFacts'

const { setProductStatus, productCancel } = service(sourceCalls)

/** What a list calls its records: offered to agents, or kept in the warehouse. */
export type SourceNoun = '货源' | '仓储'

/** How a list follows a command: it is told when the request leaves, and whether something has changed. */
export interface CommandProgress {
  onStart: () => void
  onEnd: (hasChanged: boolean) => void
}

/** An estate is opened by its code, so that the detail shows nothing until it has the whole project. */
export const openSource = (source: SourceRecord, permissionCode?: string | null): void =>
  openView('GroupGoodsDetail', {
    ...(source.typeCode === 'estate' ? { productCode: source.code } : { data: source }),
    permissionCode,
  })

/** The goods on sale that offer a source. */
export const openOnSale = (source: SourceRecord, permissionCode?: string | null): void =>
  openView('MerchantsChannelRelevantOnSale', { data: { ...source, permissionCode } })

export const openSourceEditor = (productData: SourceRecord): void =>
  openView(getTypeCodeType(productData.typeCode) === 'EntityProduct' ? 'ProductEdit' : 'ProductEditVirtual', {
    productData,
    sourceType: 'agent',
  })

export const editSource = (source: SourceRecord, noun: SourceNoun): void => {
  if (!isManagedInApp(source)) return
  AlertDialog(
    `修改${noun}提示`,
    noun === '仓储'
      ? '修改出厂价或库存，仓储相关的商品将会受到影响，请谨慎操作。'
      : '修改出厂价，代理货源的商品将会受到影响，请谨慎操作。',
    () => openSourceEditor(source),
    null,
    '确定',
    '取消修改',
  )
}

const warningOf = (noun: SourceNoun) =>
  `${noun === '仓储' ? '仓储相关' : '代理货源'}的商品将会受到影响，请谨慎操作。`

/** Puts a source on the shelf, or takes it off after a question. */
export const changeSourceShelf = (
  source: SourceRecord,
  noun: SourceNoun,
  { onStart, onEnd }: CommandProgress,
): void => {
  const status = nextShelfStatus(source.status)
  const word = status === ON_SHELF ? '上架' : '下架'
  const send = async () => {
    onStart()
    const { success, message } = await setProductStatus({ productCode: source.code, status })
    toast(success ? `${word}成功` : `${word}失败 ${whyFailed(message)}`)
    onEnd(success)
  }
  if (status === ON_SHELF) return void send()
  const agents = noun === '货源' ? `现在已经有${source.agentNum ?? 0}人代理了该商品` : ''
  AlertDialog(`下架${noun}提示`, `下架${noun}，${warningOf(noun)}${agents}`, send)
}

export const deleteSource = (
  { code, agentNum }: SourceRecord,
  noun: SourceNoun,
  { onStart, onEnd }: CommandProgress,
): void => {
  const agents = agentNum ? `，${agentNum}个代理商的代理随之结束` : ''
  const loss = `删除后不能恢复，用它发布的商品不能再售卖${agents}。`
  AlertDialog(`删除${noun}提示`, noun === '货源' ? loss : warningOf(noun), async () => {
    onStart()
    const { success, message } = await productCancel(code)
    toast(success ? `删除${noun}成功` : `删除${noun}失败 ${whyFailed(message)}`)
    // Only the answer may have been lost.
    onEnd(true)
  })
}
