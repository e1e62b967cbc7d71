import type { DragWithMouse } from './types'

/** The phone's scroll views follow every pointer by themselves. */
export const dragWithMouse: DragWithMouse = () => undefined
