import type { SquareFunction } from '../../../core/types/workbench'
import { WorkbenchCard } from '../card/WorkbenchCard'
import { INFO_MARKET } from '../routerConstants'
import { section } from '../section'
import { granted } from '../storeRows'

const FLAGS: SquareFunction[] = ['product', 'staffing', 'recommend']

/** The sources, jobs and examples of other enterprises. */
export const InfoSquareSection = section(
  ['merchantData', 'navigate'],
  function InfoSquareSection({ merchantData, navigate }) {
    return (
      <WorkbenchCard
        title="资讯广场"
        entries={granted(INFO_MARKET, FLAGS, merchantData.mySquare)}
        navigate={navigate}
      />
    )
  },
)
