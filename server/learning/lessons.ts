import { words } from '../core/table'
import { goodsPhoto } from '../pictures/address'

type Kind = 'audio' | 'video'

/** The few files that serve all lessons, each with its length. */
const FILES = {
  audio: [
    ['greeting.mp3', '0:06'],
    ['welcome.mp3', '0:03'],
    ['voice.mp3', '0:03'],
  ],
  video: [
    ['fruit.mp4', '0:08'],
    ['tea.mp4', '0:07'],
    ['cake.mp4', '0:07'],
    ['shoes.mp4', '0:07'],
    ['music.mp4', '0:07'],
  ],
}

const TOPICS = words(
  '选品 定价 分佣 运费 售后 招募代理 直播带货 名片获客 会员经营 节日活动 商品拍摄 推广话术',
)
const ICONS = words('open-book graduation-cap teapot')
const FOR_PROMOTERS = '推广话术'

const fileOf = (kind: Kind, place: number) => FILES[kind][place % FILES[kind].length]

export const lessonFile = (kind: Kind, place: number): string => `/objects/demo/${fileOf(kind, place)[0]}`

export const lessonsOf = (kind: Kind, isPromoter: boolean) =>
  TOPICS.filter(topic => isPromoter || topic !== FOR_PROMOTERS).map((topic, place) => ({
    id: `${kind}${place + 1}`,
    title: kind === 'audio' ? `听同行聊${topic}` : `${topic}实操演示`,
    url: lessonFile(kind, place),
    icon: place % 4 === 3 ? undefined : goodsPhoto([ICONS[place % 4]]),
    duration: fileOf(kind, place)[1],
  }))
