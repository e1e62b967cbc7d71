import { WorkbenchCard } from '../card/WorkbenchCard'
import { SOLUTE_WAY } from '../routerConstants'
import { section } from '../section'

/** Upgrades and additional services for an enterprise. */
export const SolutionSection = section(
  ['merchantData', 'navigate'],
  function SolutionSection({ merchantData, navigate }) {
    if (!merchantData.mySolution) return null
    return <WorkbenchCard title="解决方案" entries={SOLUTE_WAY} navigate={navigate} />
  },
)
