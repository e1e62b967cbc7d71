/** Reads and checks what the source forms send. */
import type { Flag } from '../../app/core/types/basics'
import { SOURCE_CATEGORY } from '../../app/core/types/category'
import type { SkuEntry } from '../../app/core/types/sku'
import type { SourceFields } from '../../app/goods/supply/calls'
import type { Received } from '../core/answers'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { categoriesIn, textsIn } from '../publishing/fields'
import { fenIn, type ReceivedSku } from '../publishing/skus'

export const flagIn = (text?: string): Flag => (text === '1' ? 1 : 0)

export const suggestedIn = ({ suggestedPrice }: ReceivedSku, factoryPrice: number): number => {
  const fen = fenIn(suggestedPrice, '建议零售价')
  return fen > factoryPrice ? fen : refuse('建议零售价必须大于出厂价')
}

/** Refuses locked commissions that leave a branch nothing of the suggested price. */
export const requireBranchEarnings = (
  suggestedPrice: number,
  { price, sharePartnerBonus = 0, causePartnerBonus = 0 }: Partial<SkuEntry>,
): void => {
  if (suggestedPrice <= (price ?? 0) + sharePartnerBonus + causePartnerBonus) refuse('收益必须大于0')
}

/** Nothing when the SKU carries no locked commissions. */
export const commissionsIn = (sku: ReceivedSku) => {
  if (sku.sharePartnerBonus === undefined && sku.causePartnerBonus === undefined) return {}
  const commissions = {
    sharePartnerBonus: fenIn(sku.sharePartnerBonus, '佣金金额'),
    causePartnerBonus: fenIn(sku.causePartnerBonus, '佣金金额'),
  }
  if (sku.suggestedPrice !== undefined) {
    const price = fenIn(sku.price, '出厂价')
    requireBranchEarnings(suggestedIn(sku, price), { price, ...commissions })
  }
  return commissions
}

export const sourceCategoriesIn = (world: World, storeCode: string, text?: string) =>
  categoriesIn(
    world,
    storeCode,
    SOURCE_CATEGORY,
    JSON.stringify(listIn(text)?.filter(code => code !== '0') ?? []),
  )

/** Texts, media and switches. Only a main store has locks. */
export const sourceFieldsIn = (world: World, storeCode: string, request: Received<SourceFields>) => {
  const { title: name, ...texts } = textsIn({
    ...request,
    title: request.name,
    eventFileJson: request.fileJson,
  })
  const hasLocks = findEnterprise(world, storeCode).merchantType === 'mainStore'
  return {
    ...texts,
    name,
    returnAble: flagIn(request.returnAble),
    autoAgent: flagIn(request.autoAgent),
    hidden: flagIn(request.hidden),
    isLockSku: hasLocks ? flagIn(request.isLockSku) : 0,
    isLockInrewardBonus: hasLocks ? flagIn(request.isLockInrewardBonus) : 0,
  }
}
