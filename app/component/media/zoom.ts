/**
 * How a picture is zoomed and moved in a row of pages. Points and shifts are measured from the middle of
 * the stage.
 */
export interface Size {
  width: number
  height: number
}

export interface Point {
  x: number
  y: number
}

/** `strip` is how far the row of pages is dragged, once the picture has reached its edge. */
export interface Pose extends Point {
  scale: number
  strip: number
}

export const REST: Pose = { scale: 1, x: 0, y: 0, strip: 0 }
const LARGEST = 4
const DOUBLE_TAP = 2.5
/** A release turns the page after this share of the width, or at this speed in points a millisecond. */
const TURN = 0.3
const FLICK = 0.4

const clamp = (value: number, limit: number) => limit && Math.max(-limit, Math.min(limit, value))

/** The size of a picture that is fitted into the stage. */
export const fitted = (picture: Size, stage: Size): Size => {
  const scale = Math.min(stage.width / picture.width, stage.height / picture.height)
  return { width: picture.width * scale, height: picture.height * scale }
}

/** How far the picture may be moved before its edge comes into sight. */
const room = (picture: Size, stage: Size, scale: number): Point => ({
  x: Math.max(0, (picture.width * scale - stage.width) / 2),
  y: Math.max(0, (picture.height * scale - stage.height) / 2),
})

export const drag = (pose: Pose, by: Point, picture: Size, stage: Size): Pose => {
  const limit = room(picture, stage, pose.scale)
  const wanted = pose.x + pose.strip + by.x
  const x = clamp(wanted, limit.x)
  return { ...pose, x, y: clamp(pose.y + by.y, limit.y), strip: wanted - x }
}

/** Zooms so that what lies under the point stays there. */
export const zoomAt = (pose: Pose, point: Point, factor: number, picture: Size, stage: Size): Pose => {
  const scale = Math.max(1, Math.min(LARGEST, pose.scale * factor))
  const grown = scale / pose.scale
  const limit = room(picture, stage, scale)
  return {
    ...pose,
    scale,
    x: clamp(point.x - (point.x - pose.x) * grown, limit.x),
    y: clamp(point.y - (point.y - pose.y) * grown, limit.y),
  }
}

export const doubleTap = (pose: Pose, point: Point, picture: Size, stage: Size): Pose =>
  pose.scale > 1 ? REST : zoomAt(REST, point, DOUBLE_TAP, picture, stage)

/** -1, 0 or 1: the page to turn to when the finger leaves. `speed` is in points a millisecond. */
export const turn = (strip: number, speed: number, width: number): -1 | 0 | 1 => {
  if (strip < -width * TURN || (strip < 0 && speed < -FLICK)) return 1
  if (strip > width * TURN || (strip > 0 && speed > FLICK)) return -1
  return 0
}
