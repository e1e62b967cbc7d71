import { WorkbenchGridSection } from '../card/WorkbenchGridSection'
import { ASSIST_OPTION, ASSIST_STUDY } from '../routerConstants'
import { section } from '../section'

/** The tools that every user has. */
export const AssistSection = section(
  ['merchantData', 'navigate'],
  function AssistSection({ merchantData, navigate }) {
    if (!merchantData.myHelp) return null
    return (
      <WorkbenchGridSection
        title="辅助功能"
        rows={[ASSIST_OPTION, ASSIST_STUDY.slice(0, merchantData.myHelp.ticket ? 2 : 1)]}
        navigate={navigate}
      />
    )
  },
)
