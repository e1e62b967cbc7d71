import { APP_NAME } from '../../app/core/appConstants'
import { DAY } from '../../app/core/utils/dates'
import { dailyPosterCalls } from '../../app/pages/mainClerk/calls'
import { type FullCard, findCard, livingCards, showCard, VALID } from '../cards/cards'
import { answers } from '../core/answers'
import { refuse } from '../core/refusal'
import { table, words } from '../core/table'
import { token } from '../core/token'
import { piece, type World } from '../core/world'
import { logo, shopPhoto } from '../pictures/address'
import { dataOf } from './content'
import { drawPoster } from './poster'
import { linkOf } from './store'
import { themes } from './templates'

const HEIGHT = 970

/** Today's poster first, then those of the days before. */
const templates = table(
  ['code', 'theme', 'icons', 'motto'] as const,
  `
  d1 | warm  | sun sunflower hot-beverage       | 早安，把今天过成喜欢的样子
  d2 | calm  | seedling herb potted-plant       | 慢一点没关系，一直在生长
  d3 | fresh | sailboat sun-behind-cloud anchor | 风来了，就把帆升起来
  d4 | warm  | sheaf-of-rice bread teapot       | 认真做的事，日子都记得
  d5 | calm  | teapot teacup-without-handle herb | 一杯热茶，聊聊新的打算
  d6 | fresh | snow-capped-mountain tent compass | 路再远，也是一步一步走到的
  d7 | warm  | red-paper-lantern bouquet ribbon | 谢谢你，一直都在
`,
)

const ordered = piece(() => new Map<string, { code: string; card: FullCard; link: string }>())

const dateOf = (world: World, code: string) => {
  const day = new Date(world.now() - templates.findIndex(one => one.code === code) * DAY)
  return `${day.getMonth() + 1}月${day.getDate()}日`
}

/** `name` is the id of an ordered poster, or a template's code for its example. */
export const drawDailyPoster = async (world: World, name: string): Promise<string | null> => {
  const { code = name, card, link = APP_NAME } = ordered(world).get(name) ?? {}
  const template = templates.find(one => one.code === code)
  if (!template) return null
  const icons = words(template.icons)
  return drawPoster(
    { theme: themes[template.theme], height: HEIGHT, goods: 0 },
    {
      link,
      withPhoto: true,
      goods: [],
      person: card
        ? { name: card.name, phone: card.phone, portrait: await dataOf(world, card.headimg) }
        : null,
      shop: {
        name: card?.merchantShortName || APP_NAME,
        trade: card ? dateOf(world, code) : '每日海报',
        slogan: template.motto,
        place: '',
        logo: await dataOf(world, card?.merchantHeadimg || logo(icons)),
        photo: await dataOf(world, shopPhoto(icons), 900),
      },
    },
  )
}

export const dailyPosterEndpoints = answers(dailyPosterCalls, {
  getDailyListTemplate: (_, { world, origin }) =>
    templates.map(({ code }) => ({
      code,
      example: `${origin}/posters/daily/${code}.png`,
      date: dateOf(world, code),
    })),

  getDailyDetailImage({ code = '', workId, key }, { world, user, origin, pages }) {
    if (!templates.some(one => one.code === code)) refuse('海报模板不存在', 'template.unknown')
    // Before any card was shown the client names none: the user's first one serves.
    const first = livingCards(world).find(one => one.userId === user.id && one.status === VALID)
    const card = showCard(world, findCard(world, workId || first?.id), user)
    const opened = { merchantCode: card.merchantCode, higherLevelCode: user.user.code }
    const link = linkOf(world, key === 'merchantHome' ? opened : { ...opened, clerkId: card.id }, pages)
    const id = token(8)
    ordered(world).set(id, { code, card, link })
    return { url: `${origin}/posters/daily/${id}.png` }
  },
})
