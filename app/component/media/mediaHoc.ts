import { type ComponentType, memo } from 'react'

type Props = Record<string, any>

/** Callers write `source={{ uri }}` anew at every drawing. */
const same = (a: any, b: any) => a === b || (a?.uri !== undefined && a.uri === b?.uri)

const unchanged = (before: Props, after: Props) => {
  const names = Object.keys(after)
  return names.length === Object.keys(before).length && names.every(name => same(before[name], after[name]))
}

/** Wraps a picture or video component: it is used like the bare one, and redrawn only when it changes. */
export const mediaHoc = <C extends ComponentType<any>>(component: C): C =>
  memo(component, unchanged) as unknown as C
