/** Films of the demo world, by the first icon of the goods that they show. */
const films: Record<string, string> = {
  grapes: 'fruit',
  strawberry: 'fruit',
  teapot: 'tea',
  'running-shoe': 'shoes',
  shortcake: 'cake',
  headphone: 'music',
}

export const videoOf = ([first]: string[]): string | null =>
  films[first] ? `/objects/demo/${films[first]}.mp4` : null
