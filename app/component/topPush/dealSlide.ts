/** What the release of a dragged banner means, by its sideways offset and its speed in units a millisecond. */
export const dealSlide = (offset: number, velocity: number): 'tap' | 'flyOff' | 'return' => {
  const [distance, speed] = [Math.abs(offset), Math.abs(velocity)]
  if (speed <= 0.1 && distance <= 3) return 'tap'
  return speed > 0.3 || distance > 150 ? 'flyOff' : 'return'
}
