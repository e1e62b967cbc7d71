import type { SquareFunction } from '../../../core/types/workbench'
import { WorkbenchCard } from '../card/WorkbenchCard'
import type { SectionProps } from '../mineData'
import { INFO_MARKET } from '../routerConstants'
import { granted } from '../storeRows'

const FLAGS: SquareFunction[] = ['product', 'staffing', 'recommend']

/** What enterprises offer each other. */
export function InfoSquareSection({ data: { merchantData, navRouter } }: SectionProps) {
  return (
    <WorkbenchCard
      titleName="资询广场"
      iconArray={granted(INFO_MARKET, FLAGS, merchantData.mySquare)}
      iconNavRouter={navRouter}
    />
  )
}
