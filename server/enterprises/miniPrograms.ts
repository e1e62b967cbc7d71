import type { MerchantWxMinInfo, MiniProgramPages } from '../../app/core/types/share'

const PAGES: MiniProgramPages = {
  home: 'pages/index/index',
  clerk: 'pages/card/card',
  event: 'pages/goods/goods',
  news: 'pages/news/news',
  live: 'pages/live/live',
  waitVerification: 'pages/verification/verification',
}

/** Enterprises with a mini program of their own. Shared cards may open only the first one's pages directly. */
const miniPrograms: Record<string, Required<MerchantWxMinInfo>> = {
  M1015: { mpId: 'gh_jinjiang', appId: 'wx-jinjiang', sameSubject: 1, json: JSON.stringify(PAGES) },
  M1014: { mpId: 'gh_xixi', appId: 'wx-xixi', sameSubject: 0, json: JSON.stringify(PAGES) },
}

export const miniProgramOf = (merchantCode = ''): Required<MerchantWxMinInfo> | null =>
  Object.hasOwn(miniPrograms, merchantCode) ? miniPrograms[merchantCode] : null
