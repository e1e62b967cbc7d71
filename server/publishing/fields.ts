/** Reads and checks what goods and sources have in common. */
import type { CategoryKind } from '../../app/core/types/category'
import type { FreightTemplate } from '../../app/core/types/freight'
import type { OwnCategory } from '../../app/core/types/source'
import { isEmojiCharacter } from '../../app/core/utils/texts'
import type { GoodsFields } from '../../app/goods/publish/calls'
import { industries } from '../catalogue/industries'
import type { Received } from '../core/answers'
import { asList, listIn, recordIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { findTemplate } from '../freight/templates'
import { categoriesOf } from '../goods/categories'

const MOST_WRITE_OFF_DAYS = 3650

export const requireInForce = (world: World, storeCode: string): void => {
  if (findEnterprise(world, storeCode).status !== 1) refuse('企业当前不能发布商品', 'merchant.status.error')
}

/** For what becomes public. Nobody would see the new goods of an enterprise that is taken down. */
export const requirePublic = (world: World, storeCode: string): void => {
  requireInForce(world, storeCode)
  if (findEnterprise(world, storeCode).hidden) refuse('企业已被下架，不能发布商品', 'merchant.status.error')
}

export const mediaIn = (text?: string): string => {
  const media = recordIn(text)
  const [illustration, longPicture] = [media.illustration, media.longPicture].map(asList)
  if (!illustration.length) refuse('请上传商品轮播图')
  if (!longPicture.length) refuse('请上传商品详情图')
  return JSON.stringify({ illustration, longPicture })
}

/** Title, description, industry and media. */
export const textsIn = ({ title = '', description = '', tagCode, eventFileJson }: Received<GoodsFields>) => {
  if (!title.trim()) refuse('请填写商品标题')
  if (title.length > 50 || description.length > 600) refuse('标题或描述过长')
  if (isEmojiCharacter(title) || isEmojiCharacter(description)) refuse('标题和描述不能包含表情符')
  const tag =
    industries.flatMap(one => [one, ...one.subs!]).find(one => one.code === tagCode) ??
    refuse('行业分类不存在')
  return {
    title: title.trim(),
    description,
    tagCode: tag.code,
    tagName: tag.name,
    fileJson: mediaIn(eventFileJson),
  }
}

/** The text names no time zone: the local platform runs in that of its client. */
export const deadlineIn = (world: World, text = ''): number => {
  const time = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(text) ? new Date(text.replace(' ', 'T')).getTime() : 0
  if (!time) refuse('请设置截止时间')
  return time > world.now() ? time : refuse('截止时间必须大于当前时间')
}

export const categoriesIn = (
  world: World,
  storeCode: string,
  kind: CategoryKind,
  text?: string,
): OwnCategory[] => {
  const own = categoriesOf(world, storeCode, kind)
  return [...new Set(listIn(text))].map(typeCode => ({
    typeCode,
    name: own.find(one => one.code === typeCode)?.name ?? refuse('分类不存在', 'category.unknown'),
  }))
}

/** Null without a code: the goods ship free. */
export const templateIn = (world: World, storeCode: string, code?: string): FreightTemplate | null => {
  const template = code ? findTemplate(world, code) : null
  if (template && template.storeCode !== storeCode) refuse('运费模板不存在', 'logistics.template.unknown')
  return template
}

export const writeOffDaysIn = (text = ''): number => {
  const days = /^\d+$/.test(text) ? Number(text) : 0
  if (days > MOST_WRITE_OFF_DAYS) refuse(`核销时间不能超过${MOST_WRITE_OFF_DAYS}天`)
  return days || refuse('核销时间必须大于0')
}

/** The place of goods; nothing when no address was sent. */
export const placeIn = ({ address, lng, lat }: Received<GoodsFields>) =>
  address ? { address, lng: Number(lng) || 0, lat: Number(lat) || 0 } : {}
