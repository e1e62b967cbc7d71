/** Records keep the platform's own media without its address, which every caller may know by another name. */
export const withOrigin = (json: string, origin: string): string =>
  json.replace(/"(?=\/(pictures|objects|newsPages)\/)/g, `"${origin}`)

export const withoutOrigin = (json: string, origin: string): string =>
  json.replaceAll(`"${origin}/pictures/`, '"/pictures/').replaceAll(`"${origin}/objects/`, '"/objects/')
