export const cardMenuTitles = {
  miniProgrammer: '跳小程序',
  edit: '名片编辑',
  poster: '每日海报',
  share: '分享名片',
  market: '名片商城',
  colleague: '企业同事',
  elite: '旗下精英',
  takeClerk: '拍名片',
  link: '联系电话',
  groundIm: '企业群聊',
  myTeam: '我的团队',
  exchange: '名片交换',
  collect: '收藏名片',
  map: '智控地图',
  live: '直播间',
} as const

export type CardAction = (typeof cardMenuTitles)[keyof typeof cardMenuTitles]
