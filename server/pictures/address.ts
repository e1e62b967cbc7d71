/** Addresses of pictures that the platform draws; it completes them with its own when it answers. */
const address = (kind: string, icons: string[], variant: number) =>
  `/pictures/${kind}/${icons.join('.')}/${variant}.png`

export const goodsPhoto = (icons: string[], variant = 0): string => address('goods', icons, variant)
export const detailPhoto = (icons: string[], variant = 0): string => address('detail', icons, variant)
export const shopPhoto = (icons: string[], variant = 0): string => address('shop', icons, variant)
export const logo = (icons: string[]): string => address('logo', icons.slice(0, 1), 0)
export const portrait = (icon: string): string => address('portrait', [icon], 0)
export const iconPhoto = (icon: string): string => address('icon', [icon], 0)
export const advertPhoto = (position: string, number: number): string => address('advert', [position], number)
