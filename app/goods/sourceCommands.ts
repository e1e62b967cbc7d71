import { sourceCalls } from '../core/calls/sources'
import { open } from '../core/routing/open'
import { service } from '../core/service'
import { toast } from '../core/toast'
import { ON_SHELF, type SourceRecord } from '../core/types/source'
import { AlertDialog } from '../core/utils/alerts'
import { getTypeCodeType } from '../core/utils/productLabels'
import { nextShelfStatus } from './row/rowFacts'

const { setProductStatus, productCancel } = service(sourceCalls)

/** How a list follows a command: it is told when the request leaves, and whether something has changed. */
export interface CommandProgress {
  onStart: () => void
  onEnd: (hasChanged: boolean) => void
}

/** An estate is opened by its code, so that the detail shows nothing until it has the whole project. */
export const openSource = (source: SourceRecord, permissionCode?: string | null): void =>
  open('GroupGoodsDetail', {
    ...(source.typeCode === 'estate' ? { productCode: source.code } : { data: source }),
    permissionCode,
  })

export const openSourceEditor = (productData: SourceRecord): void =>
  open(getTypeCodeType(productData.typeCode) === 'EntityProduct' ? 'ProductEdit' : 'ProductEditVirtual', {
    productData,
    sourceType: 'agent',
  })

export const editStoredSource = (source: SourceRecord): void =>
  AlertDialog(
    '修改仓储提示',
    '修改出厂价或库存，仓储相关的商品将会受到影响，请谨慎操作。',
    () => openSourceEditor(source),
    null,
    '确定',
    '取消修改',
  )

/** Only taking a source off the shelf asks first. */
export const changeSourceShelf = (source: SourceRecord, { onStart, onEnd }: CommandProgress): void => {
  const status = nextShelfStatus(source.status)
  const send = async () => {
    onStart()
    const { success } = await setProductStatus({ productCode: source.code, status })
    toast(`${status === ON_SHELF ? '上架' : '下架'}${success ? '成功' : '失败'}`)
    onEnd(success)
  }
  if (status === ON_SHELF) send()
  else AlertDialog('下架仓储提示', '下架仓储，仓储相关的商品将会受到影响，请谨慎操作。', send)
}

export const deleteSource = ({ code }: SourceRecord, { onStart, onEnd }: CommandProgress): void =>
  AlertDialog('删除仓储提示', '仓储相关的商品将会受到影响，请谨慎操作。', async () => {
    onStart()
    const { success, message } = await productCancel(code)
    toast(success ? '删除仓储成功' : `删除仓储失败 ${message}`)
    onEnd(success)
  })
