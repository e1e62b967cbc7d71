import { documentCalls } from '../../app/core/calls/documents'
import { learningItemCalls } from '../../app/core/calls/learningItems'
import type { GardenBlocks, LearningItem } from '../../app/core/types/learning'
import { answers } from '../core/answers'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { words } from '../core/table'
import type { World } from '../core/world'
import { showUser } from '../people/userRecord'
import { iconPhoto, shopPhoto } from '../pictures/address'
import { type Article, articles } from './articles'
import { lessonsOf } from './lessons'
import { countReading, readingOf } from './readings'

const TAGS = words('新手必看 进阶提升 同行案例 政策解读 线下课程')
/** Articles by id. A banner is wide, so it has a picture of its own. */
const BANNERS = [
  { id: 1, icon: shopPhoto(['peach', 'strawberry', 'grapes']) },
  { id: 5, icon: shopPhoto(['microphone', 'strawberry', 'camera'], 1) },
  { id: 3, icon: shopPhoto(['bubble-tea', 'cookie', 'shortcake'], 2) },
]
const TYPES = Object.entries({
  开店入门: 'convenience-store',
  选品定价: 'label',
  拍摄技巧: 'camera',
  直播带货: 'microphone',
  客户经营: 'handshake',
  名片获客: 'identification-card',
  活动营销: 'party-popper',
  团队管理: 'busts-in-silhouette',
  物流售后: 'delivery-truck',
  财务结算: 'money-bag',
  平台规则: 'scroll',
}).map(([name, icon], place) => ({ id: place + 1, name, icon: iconPhoto(icon) }))

const showItem = (world: World, article: Article): LearningItem => {
  const { id, title, media, url, picture, paragraphs } = article
  return { id, title, media, url, icon: picture, context: paragraphs[0], reading: readingOf(world, article) }
}

export const learningEndpoints = answers(learningItemCalls, {
  biz_learn_public_home: (_, { world }): GardenBlocks => [
    {
      dataList: BANNERS.map(({ id, icon }) => ({
        ...showItem(world, articles.find(one => one.id === id)!),
        icon,
      })),
    },
    { name: '学习分类', cateList: TYPES },
    { id: 1, name: '精选内容', tagList: TAGS },
  ],

  biz_learn_public_filter_tag(query, { world }) {
    const { tag, cateId } = query
    const type = TYPES.find(({ id }) => String(id) === cateId)?.name
    const found = articles.filter(one => (!tag || one.tags.includes(tag)) && (!cateId || one.type === type))
    return pageOf(found, query, one => showItem(world, one))
  },

  biz_learn_public_play({ id }, { world }) {
    countReading(world, articles.find(one => String(one.id) === id) ?? refuse('内容不存在'))
    return null
  },
})

export const lessonEndpoints = answers(documentCalls, {
  /** The session tells who is a promoter, whatever `role` says. */
  promoter_biz_doc_page_filter(query, { world, visitor }) {
    const isPromoter = Boolean(visitor) && showUser(world, visitor!).promoter === 1
    return pageOf(lessonsOf(query.type === 'video' ? 'video' : 'audio', isPromoter), query)
  },
})
