import type { ComponentType } from 'react'
import { sharedCode } from '../core/native/sharedCode'
import type { Route } from '../core/routing/route'
import { routes } from '../routes'
import { bounded } from './ScreenBoundary'

/** The screens whose code has been loaded. The navigator renders only these. */
const loaded = new Map<string, ComponentType<any>>()

const table: Record<string, Route> = routes
for (const [name, { screen }] of Object.entries(table)) if (screen) loaded.set(name, bounded(screen))

export const routeNames = Object.keys(table)
export const screenOf = (name: string): ComponentType<any> | undefined => loaded.get(name)

/** Milliseconds after which a silent network counts as none: the tap that waits for it must not wait for ever. */
const PATIENCE = 15_000

const codeOf = async ({ load }: Route): Promise<ComponentType<any>> => {
  const code = sharedCode().then(load)
  const late = new Promise<never>((_, fail) => setTimeout(() => fail(new Error('no code')), PATIENCE))
  return (await Promise.race([code, late])).default
}

/** Brings the code of a screen. Rejects when it cannot be had. */
export const loadScreen = async (name: string): Promise<void> => {
  if (!Object.hasOwn(table, name)) throw new Error(`no route is named ${name}`)
  if (!screenOf(name)) loaded.set(name, bounded(await codeOf(table[name])))
}
