import type { SquareFunction } from '../../../core/types/workbench'
import { WorkbenchCard } from '../card/WorkbenchCard'
import type { SectionProps } from '../mineData'
import { granted } from '../storeRows'
import { SQUARE_ENTRIES } from '../workbenchEntries'

const FLAGS: SquareFunction[] = ['product', 'staffing', 'recommend']

/** The sources, jobs and examples of other enterprises. */
export function InfoSquareSection({ data: { merchantData, navigate } }: SectionProps) {
  return (
    <WorkbenchCard
      title="资询广场"
      entries={granted(SQUARE_ENTRIES, FLAGS, merchantData.mySquare)}
      navigate={navigate}
    />
  )
}
