import type { PosterTemplateGroup } from '../../app/core/types/poster'
import { table, words } from '../core/table'

export interface Theme {
  name: string
  /** From the top to the bottom. */
  ground: string[]
  /** Of prices and signs on white. */
  accent: string
}

export const themes: Record<string, Theme> = {
  fresh: { name: '晴空', ground: ['#6FB1FF', '#2E6DFF'], accent: '#2E6DFF' },
  warm: { name: '暖阳', ground: ['#FFA45C', '#F4485E'], accent: '#F4485E' },
  calm: { name: '青山', ground: ['#2F8F83', '#124B4A'], accent: '#14756B' },
}

/** The width of every poster in its own units. */
export const WIDTH = 750

const formats = table(
  ['code', 'name', 'height', 'goods', 'scenes'] as const,
  `
  pyq | 手机海报 | 1334 | 3 |
  hbt | 海报贴   | 1014 | 3 | hbt01 hbt02
  ylb | 易拉宝   | 1875 | 4 | ylb01 ylb02
`,
)

export interface Template {
  theme: Theme
  height: number
  /** How many goods it shows when nobody has chosen any. */
  goods: number
}

export const findTemplate = (templateCode = ''): Template | undefined => {
  const [code, look] = templateCode.split('-')
  const format = formats.find(one => one.code === code)
  if (!format || !Object.hasOwn(themes, look)) return undefined
  return { theme: themes[look], height: Number(format.height), goods: Number(format.goods) }
}

export const groundPath = (templateCode: string): string => `/posters/ground/${templateCode}.png`

export const templateGroups = (templateType: string, origin: string): PosterTemplateGroup[] =>
  formats.map(({ code, name, height, scenes }) => ({
    name,
    groupName: code,
    mediaImg: ['on', 'off'].map(state => ({ url: `${origin}/posters/sign/${code}-${state}.png` })),
    bgPreview: words(scenes).map(scene => ({
      mediaName: scene,
      url: `${origin}/objects/posters/${scene}.jpg`,
    })),
    list: Object.entries(themes).map(([look, theme]) => {
      const templateCode = `${code}-${look}`
      const url = origin + groundPath(templateCode)
      return {
        id: templateCode,
        templateName: theme.name,
        templateType,
        templateCode,
        data: { background: { url, w: WIDTH, h: Number(height) } },
      }
    }),
  }))
