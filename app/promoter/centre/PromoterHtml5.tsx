import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { WebFrame } from '../../component/web/WebFrame'
import { LEARNING_PAGES } from '../../core/config'
import { d } from '../../core/state'
import { ExpandTeamButton } from './ExpandTeamButton'

/** The platform's page on how promoters earn. */
export default function PromoterHtml5({ relationAble }: { relationAble?: boolean }) {
  return (
    <Page back title="汀岚玩法" scroll={false} backgroundColor={colors.surface}>
      <WebFrame url={`${LEARNING_PAGES}/myIncome?userId=${d.user?.id ?? ''}`} />
      {relationAble && <ExpandTeamButton />}
    </Page>
  )
}
