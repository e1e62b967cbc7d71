interface Sized {
  w: number
  h: number
}

/** One ground for posters. */
export interface PosterTemplate {
  id: string
  templateName: string
  templateType: string
  /** Sent when a poster is ordered. */
  templateCode: string
  /** Its picture. A platform may lack one. */
  data?: { background?: Sized & { url: string } }
}

/** Templates of one format. */
export interface PosterTemplateGroup {
  name: string
  /** Two icons of the format: while it is selected, and otherwise. */
  mediaImg: { url: string }[]
  /** Names the format: `hbt`, a sticker for walls; `ylb`, a roll-up banner. Others are not printed. */
  groupName: string
  /** Photos of places where such a print stands. */
  bgPreview: { mediaName: string; url: string }[]
  /** May be missing where a format has no templates. */
  list?: PosterTemplate[]
}

/** What a poster shall show. */
export interface PosterOrder {
  templateCode: string
  merchantCode: string
  /** A business card, of which the name and the phone may be printed. */
  clerkId?: string
  showName?: boolean
  showPhone?: boolean
  /** "true": nothing of the enterprise but its goods. */
  onlyGoods?: string
  /** User code of the sharer. */
  higherLevelCode?: string
  /** Codes of goods, joined by commas. */
  eventCodes?: string
}

/** A poster that is being made: its picture can be fetched a little later. */
export interface RenderedPoster {
  url: string
  background: Sized
}
