import { type ComponentType, memo } from 'react'

type Props = Record<string, any>

/** Two sources are the same when their `uri` is: callers create `{ uri }` in each render. */
const same = (a: any, b: any) => a === b || (a?.uri !== undefined && a.uri === b?.uri)

const unchanged = (before: Props, after: Props) => {
  const names = Object.keys(after)
  return names.length === Object.keys(before).length && names.every(name => same(before[name], after[name]))
}

/** `memo` for picture and video components, which compares a source by its `uri`. */
export const mediaHoc = <C extends ComponentType<any>>(component: C): C =>
  memo(component, unchanged) as unknown as C
