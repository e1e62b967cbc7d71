import { Page } from '../../component/layout/Page'
import { useScreen } from '../../core/hooks/useScreen'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import type { HelpQuestion, HelpRole } from './calls'
import { HelpQuestionRowDivided, openQuestion } from './HelpQuestionRow'
import { helpPage } from './helpCenterApi'

export interface JoinDetailListParams {
  title?: string
  role?: HelpRole
  /** The code of the type, and its id. */
  code: string
  item?: string
  /** With this handler a tap chooses the question and closes the screen. Otherwise the question opens. */
  onChosen?: (question: HelpQuestion) => void
}

/** The questions of one type. */
export default function JoinDetailList({ title, role = 0, code, onChosen }: JoinDetailListParams) {
  const { exitView } = useScreen()
  const { pager, paging } = usePager(async index => {
    // A failed page needs no toast, because the footer offers to load it again.
    const answer = await helpPage('data', { index, limit: 100, role, pCode: code }, () => {})
    return answer.success ? loadedOf(answer) : null
  })

  const choose = (question: HelpQuestion) => {
    if (!onChosen) return openQuestion(question, role)
    onChosen(question)
    exitView()
  }

  return (
    <Page title={title || '更多同类问题'} back scroll={false}>
      <PagerList
        pager={pager}
        paging={paging}
        renderItem={question => <HelpQuestionRowDivided data={question} onPress={choose} />}
      />
    </Page>
  )
}
