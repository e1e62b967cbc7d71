import type { CardFields } from '../../../core/calls/cardHolder'
import { styleScreens } from '../../../core/routing/cards'
import type { ClerkCard } from '../../../core/types/card'
import { isRealPhone } from '../../../core/utils/texts'
import { albumOf, recordIn } from '../cardFacts'
import type { Backgrounds } from './backgrounds'

export type CardStyle = 'business' | 'festival' | 'video' | 'placard'

/** The skins of a business template (`bgSkin`, `clerkSkin`) or of a greeting set (the others). */
export type Skins = Partial<
  Record<'bgSkin' | 'clerkSkin' | 'bgmUrl' | 'bgskin' | 'boxUrl' | 'clerkskin' | 'imgUrl' | 'pendant', string>
>

/** What the form and the card both call by the same name. */
const TEXTS = ['name', 'phone', 'email', 'wx', 'qq', 'headimg', 'signature'] as const
type Texts = Record<(typeof TEXTS)[number], string>

const textsOf = (from: Partial<Texts>) =>
  Object.fromEntries(TEXTS.map(name => [name, from[name] ?? ''])) as Texts

export interface CardForm extends Backgrounds, Texts {
  currentStyleTemplate: CardStyle
  styleId: string
  selectedBgId: string
  currentBgs: Skins
  /** A configuration that the card was saved with; it replaces `currentBgs`. */
  currentBusinessConfig: { clerkSkin: string; bgskinUrl: string } | null
  /** The person's position in the enterprise. */
  role: string
  /** The voice introduction: a file of the phone, an address, or "" for none. */
  musicpath: string
  /** Seconds of a new recording. */
  currentTime: number
  videoList: string[]
  videoDesc: string
  detailPictureList: string[]
  blessing: string
}

const ROUTES = { business: 'WorkCard', ...styleScreens } as const

const styleOf = (styleType?: string): CardStyle =>
  styleType && Object.hasOwn(ROUTES, styleType) ? (styleType as CardStyle) : 'business'

export const savedCardRoute = (styleType?: string) => ROUTES[styleOf(styleType)]

const configOf = (card: ClerkCard) => {
  const config = recordIn(card.layoutConfig)
  return typeof config.clerkSkin === 'string' && typeof config.bgskinUrl === 'string'
    ? (config as CardForm['currentBusinessConfig'])
    : null
}

/** The form as it opens: the card, with what was chosen on the way to the editor. */
export const formOf = (
  card: ClerkCard,
  chosen: Partial<Pick<CardForm, 'currentStyleTemplate' | 'selectedBgId' | 'currentBgs'>> & {
    sentiment?: string
  } = {},
): CardForm => {
  const { styleId = '', videoDesc = '', clerkskinUrl, bgskinUrl, bgmUrl, boxUrl, imgUrl } = card
  return {
    ...textsOf(card),
    styleId,
    videoDesc,
    currentStyleTemplate: chosen.currentStyleTemplate ?? styleOf(card.styleType),
    selectedBgId: chosen.selectedBgId ?? styleId,
    currentBgs: chosen.currentBgs ?? {
      bgSkin: bgskinUrl,
      clerkSkin: clerkskinUrl,
      bgskin: bgskinUrl,
      clerkskin: clerkskinUrl,
      pendant: card.pendantUrl,
      bgmUrl,
      boxUrl,
      imgUrl,
    },
    currentBusinessConfig: chosen.currentBgs ? null : configOf(card),
    role: card.position ?? '',
    musicpath: card.voiceUrl ?? '',
    currentTime: 0,
    videoList: card.videoUrl ? [card.videoUrl] : [],
    detailPictureList: albumOf(card),
    vckbglist: [],
    bckbglist: [],
    imgUrllist: [],
    ismenu: 2,
    indexnum: 0,
    blessing: chosen.sentiment || card.blessing || '',
  }
}

/** What a style needs before its greeting can be kept; "" when it has it. */
export const missingBlessing = ({ currentStyleTemplate: style, blessing }: CardForm): string =>
  blessing ? '' : { festival: '请输入祝福语', video: '请输入私人订制', business: '', placard: '' }[style]

/** The first thing that is wrong with the form; "" when nothing is. */
export const verifyEmpty = (form: CardForm): string => {
  if (!form.name) return '请填写名称'
  if (!form.phone) return '请填写手机号码'
  if (!isRealPhone(form.phone)) return '请输入正确手机号码！'
  if (!form.role) return '请填写职位'
  if (!form.headimg) return '请上传头像'
  if (form.currentStyleTemplate === 'video' && !form.videoList.length) return '请上传视频'
  if (form.currentStyleTemplate === 'placard' && !form.detailPictureList.length) return '请上传海报'
  return ''
}

const fieldsOfStyle = (form: CardForm, card: ClerkCard): Partial<CardFields> => {
  const { currentBgs: skins, currentBusinessConfig: config, detailPictureList } = form
  const videoUrl = form.videoList[0] ?? ''
  const albumUrl = detailPictureList.length ? JSON.stringify(detailPictureList) : ''
  // The backgrounds to choose from may have failed to load, or lack the card's own.
  const formerBackground = card.styleType === 'video' ? card.clerkskinUrl : ''
  switch (form.currentStyleTemplate) {
    case 'business':
      return {
        styleId: form.selectedBgId,
        videoDesc: form.videoDesc || '',
        videoUrl,
        albumUrl,
        clerkskinUrl: config?.clerkSkin ?? skins.clerkSkin,
        bgskinUrl: config?.bgskinUrl ?? skins.bgSkin,
        layoutConfig: config ? JSON.stringify(config) : '',
      }
    case 'festival':
      return {
        pendantUrl: skins.pendant,
        bgmUrl: skins.bgmUrl,
        boxUrl: skins.boxUrl,
        imgUrl: skins.imgUrl,
        bgskinUrl: skins.bgskin,
        clerkskinUrl: skins.clerkskin,
        blessing: form.blessing,
      }
    case 'video':
      return { videoUrl, clerkskinUrl: form.vckbglist[form.indexnum]?.url ?? formerBackground }
    case 'placard':
      return { albumUrl }
  }
}

/** What is saved or previewed. `ownType` is the type of the user's own enterprise. */
export const savedFields = (form: CardForm, card: ClerkCard, ownType?: string | null): CardFields => {
  return {
    ...textsOf(form),
    styleType: form.currentStyleTemplate,
    styleId: ownType === '365' ? 'card_365' : form.styleId,
    merchantCode: card.merchantCode,
    company: card.merchantName,
    addr: card.merchantAddr,
    position: form.role,
    voiceUrl: form.musicpath || '',
    ...fieldsOfStyle(form, card),
  }
}
