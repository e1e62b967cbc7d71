import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors } from '../../../component/theme'
import type { HelpFunction } from '../../../core/types/workbench'
import { WorkbenchCard } from '../card/WorkbenchCard'
import { WorkbenchGridSection } from '../card/WorkbenchGridSection'
import { HELP_CENTER } from '../routerConstants'
import { section } from '../section'
import { granted, withRedPoints } from '../storeRows'

const FLAGS: HelpFunction[] = ['renew', 'service', 'search', 'protocal', 'ticket', 'checkout']
const COLUMNS = 4

const renewMark = (
  <AppText fontSize={10} style={{ paddingHorizontal: w1(4), color: colors.onMain }}>
    续费
  </AppText>
)

/** Help with the membership of an enterprise. */
export const HelpCenterSection = section(
  ['merchantData', 'redPoints', 'navigate'],
  function HelpCenterSection({ merchantData, redPoints, navigate }) {
    const shown = withRedPoints(granted(HELP_CENTER, FLAGS, merchantData.myHelp), redPoints)
    const entries = shown.map(one => (one.name === '企业续费' ? { ...one, redView: renewMark } : one))
    const card = { title: '帮助中心', navigate }
    if (entries.length <= COLUMNS) {
      return <WorkbenchCard {...card} entries={entries} columns={entries.length} isTight />
    }
    return (
      <WorkbenchGridSection
        {...card}
        rows={[entries.slice(0, COLUMNS), entries.slice(COLUMNS)]}
        hasRule={false}
      />
    )
  },
)
