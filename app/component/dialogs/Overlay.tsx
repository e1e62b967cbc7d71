import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react'
import { LayerBoundary } from '../states/LayerBoundary'

let count = 0
let shown: ReadonlyMap<number, ReactNode> = new Map()
const watchers = new Set<() => void>()

const change = (next: Map<number, ReactNode>) => {
  shown = next
  for (const changed of watchers) changed()
}

const watch = (changed: () => void) => {
  watchers.add(changed)
  return () => watchers.delete(changed)
}

/** Renders its children above all screens, like a portal, also when its own screen is covered. */
export function Overlay({ children }: { children: ReactNode }) {
  const [key] = useState(() => ++count)
  useEffect(() => change(new Map(shown).set(key, children)), [key, children])
  useEffect(() => () => change(new Map([...shown].filter(([other]) => other !== key))), [key])
  return null
}

/** Where overlays are rendered. The root mounts it once. */
export function OverlayHost() {
  const all = useSyncExternalStore(watch, () => shown)
  return [...all].map(([key, content]) => <LayerBoundary key={key}>{content}</LayerBoundary>)
}
