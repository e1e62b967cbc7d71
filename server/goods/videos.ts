/** Goods that have a short film, by their first icon. */
const films: Record<string, string> = {
  grapes: 'fruit',
  strawberry: 'fruit',
}

export const videoOf = ([first]: string[]): string | null =>
  films[first] ? `/objects/demo/${films[first]}.mp4` : null
