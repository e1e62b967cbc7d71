import type { ComponentType } from 'react'
import { sharedCode } from '../core/native/sharedCode'
import { routes } from '../routes'
import type { Route } from './route'
import { bounded } from './ScreenBoundary'

/** Screens whose code is here. The navigator draws only these. */
const loaded = new Map<string, ComponentType<any>>()

const table: Record<string, Route> = routes
for (const [name, { screen }] of Object.entries(table)) if (screen) loaded.set(name, bounded(screen))

export const routeNames = Object.keys(table)
export const screenOf = (name: string): ComponentType<any> | undefined => loaded.get(name)

/** Brings the code of a screen; answers false when nobody has built it. Rejects when it cannot be had. */
export const loadScreen = async (name: string): Promise<boolean> => {
  const row = Object.hasOwn(table, name) ? table[name] : undefined
  if (!row) return false
  if (!screenOf(name)) {
    await sharedCode()
    loaded.set(name, bounded((await row.load()).default))
  }
  return true
}
