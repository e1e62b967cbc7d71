export interface Background {
  id: string
  url: string
  /** The user has chosen this background. */
  isshow: boolean
}

/** The pictures that the editor can offer as a card's background, and the index of the chosen one. */
export interface Backgrounds {
  /** The backgrounds of video cards. */
  vckbglist: { url: string }[]
  /** The backgrounds and the covers of greeting cards. */
  bckbglist: Background[]
  imgUrllist: Background[]
  /** The menu on show: 0 `bckbglist`, 1 `imgUrllist`, 2 none. */
  ismenu: 0 | 1 | 2
  indexnum: number
}

const MENUS = ['bckbglist', 'imgUrllist'] as const

export const backgroundsOf = (urls: string[]): Background[] =>
  urls.map((url, place) => ({ id: String(place), url, isshow: false }))

export const menuOf = (form: Backgrounds): Background[] => (form.ismenu === 2 ? [] : form[MENUS[form.ismenu]])

/** The fields that change when the user chooses an entry of the menu on show. */
export const selectItem = (form: Backgrounds, index: number): Partial<Backgrounds> => {
  if (form.ismenu === 2) return { indexnum: 0 }
  const marked = menuOf(form).map((entry, place) => ({ ...entry, isshow: place === index }))
  return { [MENUS[form.ismenu]]: marked, indexnum: index }
}
