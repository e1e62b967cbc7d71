import { searchCalls } from '../../app/core/calls/search'
import { answers } from '../core/answers'

const hotWords = ['水蜜桃', '龙井', '跑鞋', '蛋糕', '耳机', '连衣裙', '沙发', '唇釉', '绘本', '火锅']

export const searchEndpoints = answers(searchCalls, {
  searchHotHistory: () => hotWords.map(keyword => ({ keyword })),
})
