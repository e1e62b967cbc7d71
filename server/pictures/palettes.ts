/** Backdrops of the goods pictures: light from above, a floor, one stronger colour for shapes. */
export interface Palette {
  wall: [string, string]
  floor: [string, string]
  accent: string
  shade: string
}

/**
 * A row gives wall top and bottom, floor back and front, accent and shade; wider gaps only group
 * them for the eye. `pick` chooses by a row's place and the number of rows, so adding or moving
 * rows recolours existing pictures.
 */
const rows = `
FFF4E6 FFE3C2  F8CFA0 FBDDB8  FFB870 B5702A
FDEDEC FAD4D0  F3B9B3 F8CCC7  F59A90 A84A42
EFF6EA D6E8CB  BFD9B0 CDE2C0  94C17D 4E7A3A
E8F3FB C9E2F5  AFD0EA C2DDF1  7DB8E3 3A6C94
F3EEFB DED2F4  C9B9E8 D6C9EF  AB93DC 5F4799
FFF8DC FFECA8  F5DA7E FAE497  FFD23F 9A7A14
E6F6F3 C3E8E1  A5D8CE B7E1D8  6CC4B4 2F7A6C
F6F1EA E8DCCB  D8C7B0 E1D3BF  C6A985 7A5F3E
EDF0F5 D5DBE6  BEC7D6 CAD2DF  93A3BE 47556E
FDEFF5 F8D3E3  F0B8D0 F5C7DA  EE8FB5 9C3F67`

export const palettes: Palette[] = rows
  .trim()
  .split('\n')
  .map(row => {
    const [top, bottom, back, front, accent, shade] = row.split(/ +/).map(hex => `#${hex}`)
    return { wall: [top, bottom], floor: [back, front], accent, shade }
  })
