/** Where a poster stands in the photo of a place, in units of the photo. */
export interface PrintPlace {
  top: number
  left: number
  width: number
  height: number
}

export const SCENE = { width: 343, height: 464 }

export const printPlaces: Record<string, PrintPlace> = {
  hbt01: { top: 301 / 3, left: 350 / 3, width: 106, height: 430 / 3 },
  hbt02: { top: 223 / 3, left: 440 / 3, width: 343 / 3, height: 464 / 3 },
  ylb01: { top: 74, left: 111, width: 353 / 3, height: 294 },
  ylb02: { top: 184 / 3, left: 347 / 3, width: 365 / 3, height: 303 },
}

/** How a format is printed: what is said of it, and how posters and photos fill their places. */
export const prints: Record<string, { text: string; fit: 'cover' | 'contain' }> = {
  hbt: { text: '类型:海报贴426mm*576mm', fit: 'cover' },
  ylb: { text: '类型:易拉宝80cm*200cm', fit: 'contain' },
}
