import { WorkbenchGridSection } from '../card/WorkbenchGridSection'
import { section } from '../section'
import { STUDY_ENTRIES, TOOL_ENTRIES } from '../workbenchEntries'

/** The tools that every user has. */
export const AssistSection = section(
  ['merchantData', 'navigate'],
  function AssistSection({ merchantData, navigate }) {
    if (!merchantData.myHelp) return null
    return (
      <WorkbenchGridSection
        title="辅助功能"
        rows={[TOOL_ENTRIES, STUDY_ENTRIES.slice(0, merchantData.myHelp.ticket ? 2 : 1)]}
        navigate={navigate}
      />
    )
  },
)
