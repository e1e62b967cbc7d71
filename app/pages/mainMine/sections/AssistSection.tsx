import { WorkbenchGridSection } from '../card/WorkbenchGridSection'
import type { SectionProps } from '../mineData'
import { ASSIST_OPTION, ASSIST_STUDY } from '../routerConstants'

/** Tools of every user. */
export function AssistSection({ data: { merchantData, navRouter } }: SectionProps) {
  if (!merchantData.myHelp) return null
  return (
    <WorkbenchGridSection
      titleName="辅助功能"
      iconArray={[ASSIST_OPTION, ASSIST_STUDY.slice(0, merchantData.myHelp.ticket ? 2 : 1)]}
      iconNavRouter={navRouter}
    />
  )
}
