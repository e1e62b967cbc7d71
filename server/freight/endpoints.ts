import {
  BY_PIECE,
  BY_WEIGHT,
  type ChargeType,
  type FreightArea,
  type FreightTemplate,
  type PaidArea,
} from '../../app/core/types/freight'
import { freightCalls, type TemplateRequest } from '../../app/goods/calls'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { once } from '../core/once'
import { pageOf } from '../core/paging'
import { entryOf, recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { requireStockRight } from '../goods/access'
import { sourcesFor } from '../goods/sourceQuery'
import { goodsStore } from '../goods/store'
import { childrenOf, provinces } from '../places/areas'
import { findTemplate, freightTemplates } from './templates'

const serial = piece(() => ({ last: 2000 }))

const areaIn = ({ provinceCode }: Partial<FreightArea>): FreightArea => {
  const { code, name } = provinces.find(one => one.code === provinceCode) ?? refuse('省份不存在')
  return { provinceCode: code, provinceName: name }
}

const figure = (value: unknown): number => {
  const number = typeof value === 'object' && value ? Number.NaN : Number(value ?? 0)
  return Number.isFinite(number) && number >= 0 ? number : refuse('运费规则的数值不正确')
}

const paidAreaIn = (row: Partial<PaidArea>): PaidArea => ({
  ...areaIn(row),
  proBasicNum: figure(row.proBasicNum),
  basicPrice: Math.round(figure(row.basicPrice)),
  increaseNum: figure(row.increaseNum),
  increasePrice: Math.round(figure(row.increasePrice)),
  freePostageNum: figure(row.freePostageNum),
})

const templateIn = (sent: Received<TemplateRequest>): Omit<FreightTemplate, 'id' | 'code' | 'storeCode'> => {
  const within = (areas: typeof provinces, code?: string) =>
    areas.find(one => one.code === code) ?? refuse('请选择城市!')
  const province = within(provinces, sent.sourceProvinceCode)
  const city = within(childrenOf(province.code), sent.sourceCityCode)
  const districts = childrenOf(city.code)
  // A city without districts is its own district.
  const district = within(districts.length ? districts : [city], sent.sourceAreaCode)
  const lists = {
    freeShippAreaList: recordsIn<FreightArea>(sent.freeShippAreaList).map(areaIn),
    payAreaList: recordsIn<PaidArea>(sent.payAreaList).map(paidAreaIn),
    notlogisticAreaList: recordsIn<FreightArea>(sent.notlogisticAreaList).map(areaIn),
  }
  const named = Object.values(lists).flatMap(list => list.map(one => one.provinceCode))
  if (new Set(named).size < named.length) refuse('同一省份只能设置一种配送方式')
  return {
    name: sent.name?.trim() || refuse('请输入模板名称!'),
    chargeType:
      entryOf<ChargeType>({ 1: BY_WEIGHT, 2: BY_PIECE }, sent.chargeType) ?? refuse('计费方式不正确'),
    sourceAddress: sent.sourceAddress?.trim() || refuse('请输入详细地址!'),
    sourceProvinceCode: province.code,
    sourceProvinceName: province.name,
    sourceCityCode: city.code,
    sourceCityName: city.name,
    sourceAreaCode: district.code,
    sourceAreaName: district.name,
    ...lists,
  }
}

const managedTemplate = ({ world, user }: Context, code?: string): FreightTemplate => {
  const template = findTemplate(world, code)
  requireStockRight(world, user, template.storeCode)
  return template
}

/** Goods without a weight cannot be bought under a template that charges by it. */
const requireWeights = (world: World, { code }: FreightTemplate) => {
  const sources = sourcesFor(world, { logistictempCode: code })
  const { length } = sources.filter(({ skus }) => skus.some(sku => !sku.weight))
  if (length)
    refuse(
      `有${length}个仓储使用该模板且没有重量，不能改为按重量计费。请复制该模板，再到商品中选择新模板并填写重量`,
      'logistics.weight.missing',
    )
}

export const freightEndpoints = answers(freightCalls, {
  logisticstemplatepage({ merchantCode, pageIndex }, { world, user }) {
    requireStockRight(world, user, merchantCode)
    const own = [...freightTemplates(world).values()].filter(one => one.storeCode === merchantCode)
    return pageOf(own.reverse(), { pageIndex, pageLimit: '10' })
  },

  logisticstemplateadd: once(
    world => freightTemplates(world).values(),
    ({ storeCode = '', ...sent }, context) => {
      const { world, user } = context
      requireStockRight(world, user, storeCode)
      const fields = templateIn(sent)
      const id = String(++serial(world).last)
      freightTemplates(world).set(`F${id}`, { id, code: `F${id}`, storeCode, ...fields })
      context.message = '新增成功'
      return null
    },
  ),

  logisticstemplateupdate({ code, ...sent }, context) {
    const former = managedTemplate(context, code)
    // A new record, so that orders which carry the old one keep it.
    const template = { ...former, ...templateIn(sent) }
    if (template.chargeType === BY_WEIGHT && former.chargeType !== BY_WEIGHT)
      requireWeights(context.world, former)
    freightTemplates(context.world).set(template.code, template)
    context.message = '更新成功'
    return null
  },

  logisics_before_delete: ({ code }, context) =>
    sourcesFor(context.world, { logistictempCode: managedTemplate(context, code).code }).length,

  logisics_delete({ code }, context) {
    freightTemplates(context.world).delete(managedTemplate(context, code).code)
    for (const source of goodsStore(context.world).sources.values())
      if (source.logistictempCode === code) source.logistictempCode = undefined
    return null
  },
})
