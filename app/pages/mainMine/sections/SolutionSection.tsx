import { WorkbenchCard } from '../card/WorkbenchCard'
import type { SectionProps } from '../mineData'
import { SOLUTION_ENTRIES } from '../workbenchEntries'

/** Upgrades and additional services for an enterprise. */
export function SolutionSection({ data: { merchantData, navigate } }: SectionProps) {
  if (!merchantData.mySolution) return null
  return <WorkbenchCard title="解决方案" entries={SOLUTION_ENTRIES} navigate={navigate} />
}
