/** What one tile shows of the map, in map points. */
export interface Cutting {
  zoom: number
  /** Pixels of the tile for a map point. */
  scale: number
  left: number
  top: number
  /** Width and height. */
  side: number
}
