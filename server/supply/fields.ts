/** Reads and checks what the source forms send. */
import type { Flag } from '../../app/core/types/basics'
import { SOURCE_CATEGORY } from '../../app/core/types/category'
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

/** Nothing when the SKU carries no locked commissions. */
export const commissionsIn = ({ sharePartnerBonus, causePartnerBonus }: ReceivedSku) =>
  sharePartnerBonus === undefined && causePartnerBonus === undefined
    ? {}
    : {
        sharePartnerBonus: fenIn(sharePartnerBonus, '佣金金额'),
        causePartnerBonus: fenIn(causePartnerBonus, '佣金金额'),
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
