import { WorkbenchCard } from '../card/WorkbenchCard'
import { section } from '../section'
import { SOLUTION_ENTRIES } from '../workbenchEntries'

/** Upgrades and additional services for an enterprise. */
export const SolutionSection = section(
  ['merchantData', 'navigate'],
  function SolutionSection({ merchantData, navigate }) {
    if (!merchantData.mySolution) return null
    return <WorkbenchCard title="解决方案" entries={SOLUTION_ENTRIES} navigate={navigate} />
  },
)
