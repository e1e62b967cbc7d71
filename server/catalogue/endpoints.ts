import { catalogueCalls } from '../../app/core/calls/catalogue'
import type { Tag } from '../../app/core/types/basics'
import { BANK_LINES } from '../checkin/documents'
import { answers } from '../core/answers'
import { entryOf } from '../core/received'
import { refuse } from '../core/refusal'
import { piece } from '../core/world'
import { industries, ROOT } from './industries'

/** Switches that the operators of the platform set. */
export const configVars = piece(() => ({
  apple_event_hidden: '0',
  collect_merchant: 'true',
  gift_hidden: '0',
}))

/** Values that the operators of the platform choose. */
const variables: Record<string, string> = {
  'biz.user.merchant.checkin.bank.info': JSON.stringify(BANK_LINES),
  LiveRoomPosterShow: '1',
  'recommend.merchant.code': 'M1001',
}

const withoutOfficial = industries.filter(one => one.code !== 'official')

/** The trees by their root codes. */
const roots: Record<string, Tag[]> = {
  [ROOT]: withoutOfficial,
  benchmarkingMerchant: withoutOfficial,
  productMerchant: withoutOfficial,
  productBrowsingHistory: withoutOfficial,
  staffingMerchant: industries,
  recruitMerchantTree: industries,
}

const below = (code = ''): Tag[] => {
  if (Object.hasOwn(roots, code)) return roots[code]
  const found = industries.flatMap(one => [one, ...one.subs!]).find(one => one.code === code)
  return found ? (found.subs ?? []) : refuse('分类不存在')
}

const treeOf = (code: string): Tag => ({ id: code, code, name: '', subs: below(code) })

export const catalogueEndpoints = answers(catalogueCalls, {
  configVars: (_, { world }) => configVars(world),
  getVariableconfig: ({ variable = '' }) => entryOf(variables, variable) ?? '',
  taskTagList: ({ rootCode }) => (rootCode ? treeOf(rootCode) : { ...treeOf(ROOT), subs: industries }),
  taskTagMerchantList: () => ({ subs: industries }),
  tagChildren: ({ tagCode }) => below(tagCode),
  tagTree: ({ rootCode = '' }) => treeOf(rootCode),
})
