/**
 * Points of the drawn map, in pixels of zoom 16: about two metres each. All shapes are laid out in them,
 * and every tile shows its cutting.
 */
export const ZOOM = 16
const WORLD = 256 * 2 ** ZOOM

export interface Point {
  x: number
  y: number
}

export const project = (lng: number, lat: number): Point => {
  const sine = Math.sin((lat * Math.PI) / 180)
  return {
    x: ((lng + 180) / 360) * WORLD,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * WORLD,
  }
}

export const unproject = ({ x, y }: Point): { lng: number; lat: number } => ({
  lng: (x / WORLD) * 360 - 180,
  lat: (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / WORLD))) * 180) / Math.PI,
})
