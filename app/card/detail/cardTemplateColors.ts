import Flag from 'lucide-react-native/icons/flag'
import Link from 'lucide-react-native/icons/link'
import Radio from 'lucide-react-native/icons/radio'
import Share2 from 'lucide-react-native/icons/share-2'
import Star from 'lucide-react-native/icons/star'
import StarOff from 'lucide-react-native/icons/star-off'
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

export const templateFontColor = ({ type, clerkType }: { type?: string; clerkType?: string }) => {
  const { ink, to } = lookOf(templateOf({ styleType: clerkType, styleId: type }))
  return {
    mainColor: ink,
    copyFont: ink,
    copyBgColor: `${ink}1A`,
    enterBgColor: cardColors.nightGlass,
    groundColor: to,
  }
}

export const templateIconBgColor = (type?: string) => {
  const { accent } = lookOf(type)
  return { bgColor: `${accent}1F`, iconColor: accent }
}

export const templateByTypeToBusiness = ({ type }: { type?: string }) => ({
  collectUrl: Star,
  activeCollectUrl: StarOff,
  linkUrl: Link,
  shareUrl: Share2,
  liveUrl: Radio,
  flagUrl: Flag,
  partnerNumberColor: `${lookOf(type).accent}55`,
})
