import { WorkbenchCard } from '../card/WorkbenchCard'
import type { SectionProps } from '../mineData'
import { SOLUTE_WAY } from '../routerConstants'

/** Ways for an enterprise to get more out of the platform. */
export function SolutionSection({ data: { merchantData, navRouter } }: SectionProps) {
  if (!merchantData.mySolution) return null
  return <WorkbenchCard titleName="解决方案" iconArray={SOLUTE_WAY} iconNavRouter={navRouter} />
}
