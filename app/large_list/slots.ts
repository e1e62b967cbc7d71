import { type ComponentType, createElement, isValidElement, type ReactElement } from 'react'

/** Where callers may hand over a view or a kind of view. */
export type Slot = ReactElement | ComponentType<any> | null

export const drawn = (slot?: Slot): ReactElement | null =>
  !slot || isValidElement(slot) ? ((slot as ReactElement) ?? null) : createElement(slot as ComponentType)

export const drawnAsType = (slot?: Slot): ComponentType<any> | undefined =>
  isValidElement(slot) ? () => slot : ((slot as ComponentType) ?? undefined)
