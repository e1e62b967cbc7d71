/** The templates of business cards, and who may use which. The local platform reads this file too. */

export interface TemplateLook {
  name: string
  /** The two ends of the skin's gradient. */
  from: string
  to: string
  /** Text on the skin. */
  ink: string
  /** Icons and bars on white. */
  accent: string
}

const look = (name: string, from: string, to: string, ink: string, accent: string): TemplateLook => ({
  name,
  from,
  to,
  ink,
  accent,
})

const templateColors = {
  card_common_01: look('素白', '#FFFFFF', '#E6ECF5', '#27292B', '#50627D'),
  card_common_02: look('青竹', '#EAF8EF', '#BFE6CF', '#17452D', '#1F9158'),
  card_spring_01: look('迎春', '#D9302C', '#9C1317', '#FFF0CC', '#D02A26'),
  card_spring_02: look('桃花', '#FFF0F3', '#FFCAD6', '#7A1F3A', '#DB4A75'),
  card_0000_01: look('元旦', '#C9480E', '#A32A12', '#FFFFFF', '#DD5A16'),
  card_0000_02: look('焰火', '#232866', '#5B2A73', '#FFE9B8', '#4B47B0'),
  card_1225: look('圣诞', '#15633F', '#0B3D2A', '#FFFFFF', '#C62F35'),
  card_black: look('曜黑', '#35363B', '#111114', '#EBCFA6', '#8A6A3B'),
  card_blue: look('商务蓝', '#2E6DFF', '#1641B5', '#FFFFFF', '#2E6DFF'),
  card_violet: look('绛紫', '#7343D6', '#3C1D8A', '#FFFFFF', '#7343D6'),
  card_yellow: look('鎏金', '#FBEBC8', '#E2BC78', '#54391A', '#A9772B'),
  card_control: look('智控', '#0E2A47', '#04101F', '#A9EBFF', '#0E7FA8'),
  card_51: look('远山', '#0B7480', '#08454F', '#FFFFFF', '#0B8794'),
  card_52: look('赤陶', '#7A4030', '#47221A', '#FFE3CF', '#A4553C'),
  card_365: look('晴空', '#EAF6FF', '#B5DCFF', '#123C66', '#1E88E5'),
}

export type TemplateId = keyof typeof templateColors

export const CLERK_TYPE = Object.keys(templateColors) as TemplateId[]

export const isTemplate = (id?: string | null): id is TemplateId => CLERK_TYPE.includes(id as TemplateId)

export const lookOf = (id?: string | null): TemplateLook => templateColors[isTemplate(id) ? id : 'card_blue']

const TIERS: Partial<Record<TemplateId, string>> = {
  card_1225: '商家',
  card_365: '365',
  card_blue: '商家',
  card_yellow: '品牌',
  card_black: '旗舰',
  card_violet: '旗舰',
  card_control: '智控',
  card_51: '智控',
  card_52: '智控',
}

const OF_CHAINS = ['card_control', 'card_51', 'card_52']
const OF_FLAGSHIPS = ['card_black', 'card_violet', ...OF_CHAINS]

const REFUSED = new Map([
  ['ultimate', OF_CHAINS],
  ['channel', OF_FLAGSHIPS],
  ['merchant', ['card_yellow', ...OF_FLAGSHIPS]],
])

/** The tier that a template needs, when an enterprise of this type may not save it. */
export const isAuthority = (id?: string, merchantType = ''): string | false =>
  (isTemplate(id) && REFUSED.get(merchantType)?.includes(id) && TIERS[id]) || false

/** Whether the chooser shows the template locked. A small shop sees locks on templates that no tier refuses. */
export const isLocked = (id: string, merchantType = ''): boolean =>
  merchantType === '365store'
    ? ['card_blue', 'card_yellow', ...OF_FLAGSHIPS].includes(id)
    : Boolean(isAuthority(id, merchantType))
