import { WorkbenchGridSection } from '../card/WorkbenchGridSection'
import type { SectionProps } from '../mineData'
import { STUDY_ENTRIES, TOOL_ENTRIES } from '../workbenchEntries'

/** The tools that every user has. */
export function AssistSection({ data: { merchantData, navigate } }: SectionProps) {
  if (!merchantData.myHelp) return null
  return (
    <WorkbenchGridSection
      title="辅助功能"
      rows={[TOOL_ENTRIES, STUDY_ENTRIES.slice(0, merchantData.myHelp.ticket ? 2 : 1)]}
      navigate={navigate}
    />
  )
}
