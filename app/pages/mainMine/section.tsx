import { type ComponentType, memo } from 'react'
import type { MineData } from './mineData'

/** Answers bring new records also where nothing has changed. */
const isSame = (one: unknown, other: unknown) =>
  one === other || (typeof one === 'object' && JSON.stringify(one) === JSON.stringify(other))

/**
 * Makes a section of the page, which names the data that it shows. It renders again only when one of them has
 * changed, because several answers arrive while the page opens.
 */
export const section = <K extends keyof MineData>(names: K[], Section: ComponentType<Pick<MineData, K>>) =>
  memo(
    ({ data }: { data: Pick<MineData, K> }) => (
      <Section {...(Object.fromEntries(names.map(name => [name, data[name]])) as Pick<MineData, K>)} />
    ),
    (before, now) => names.every(name => isSame(before.data[name], now.data[name])),
  )
