import { documentCalls } from '../../app/core/calls/documents'
import { answers } from '../core/answers'
import { pageOf } from '../core/paging'

const TOPICS = ['选品', '定价', '分佣', '运费', '售后', '招募代理', '直播带货']
const FILES = { audio: '/objects/demo/greeting.mp3', video: '/objects/demo/fruit.mp4' }

export const lessonEndpoints = answers(documentCalls, {
  promoter_biz_doc_page_filter(query) {
    const type = query.type === 'video' ? 'video' : 'audio'
    const titles = TOPICS.flatMap(topic => [`${topic}入门`, `${topic}进阶`])
    return pageOf(
      titles.map((title, place) => ({ id: `${type}${place + 1}`, title, url: FILES[type] })),
      query,
    )
  },
})
