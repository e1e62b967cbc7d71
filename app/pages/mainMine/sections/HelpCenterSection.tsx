import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors } from '../../../component/theme'
import type { HelpFunction } from '../../../core/types/workbench'
import { WorkbenchCard } from '../card/WorkbenchCard'
import { WorkbenchGridSection } from '../card/WorkbenchGridSection'
import type { SectionProps } from '../mineData'
import { HELP_CENTER } from '../routerConstants'
import { granted, withRedPoints } from '../storeRows'

const FLAGS: HelpFunction[] = ['renew', 'service', 'search', 'protocal', 'ticket', 'checkout']
const COLUMNS = 4

const renewMark = (
  <AppText fontSize={10} style={{ paddingHorizontal: w1(4), color: colors.onMain }}>
    续费
  </AppText>
)

/** Help with the membership of an enterprise. */
export function HelpCenterSection({ data: { merchantData, otherReaPoint, navRouter } }: SectionProps) {
  const shown = withRedPoints(granted(HELP_CENTER, FLAGS, merchantData.myHelp), otherReaPoint)
  const entries = shown.map(one => (one.name === '企业续费' ? { ...one, redView: renewMark } : one))
  const card = { titleName: '帮助中心', iconNavRouter: navRouter }
  if (entries.length <= COLUMNS) {
    return <WorkbenchCard {...card} iconArray={entries} itemSliceNum={entries.length} paddingTop />
  }
  return (
    <WorkbenchGridSection
      {...card}
      iconArray={[entries.slice(0, COLUMNS), entries.slice(COLUMNS)]}
      isShowLineView={false}
    />
  )
}
