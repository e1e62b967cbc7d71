import { lookOf } from '../../core/cards/templates'

/** Colours of the cards that no template changes. */
export const cardColors = {
  gold: '#E6C3A0',
  night: '#1D1E22',
  nightGlass: '#1D1E22E6',
  /** Behind the stamp of an enterprise that is not certified. */
  stamp: '#FFFFFFCC',
}

/** Only a business card wears its template's colours. */
export const templateOf = ({
  styleType,
  styleId,
}: {
  styleType?: string
  styleId?: string
}): string | undefined => (!styleType || ['business', 'default'].includes(styleType) ? styleId : 'card_blue')

/** The colours of a business card's face. */
export const templateFontColor = (template?: string) => {
  const { ink, to } = lookOf(template)
  return { text: ink, tag: `${ink}1A`, ground: to }
}

/** The colours of the icons and figures under a business card. */
export const templateIconBgColor = (template?: string) => {
  const { accent } = lookOf(template)
  return { icon: accent, iconGround: `${accent}1F`, underline: `${accent}55` }
}
