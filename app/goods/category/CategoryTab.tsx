import { FormPage } from '../../component/form/FormPage'
import { type CategoryList, goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { type Category, type CategoryKind, SOURCE_CATEGORY } from '../../core/types/category'
import { BaseScreen } from '../../shell/BaseScreen'
import { categoryCalls } from '../calls'
import { CategoryManagePanel } from './CategoryManagePanel'

const { eventType_get, eventType_eventTypeListget } = service({ ...categoryCalls, ...goodsCalls })

interface Props {
  kind: CategoryKind
  delTypeFunc: (category: Category) => void
}

interface State extends CategoryList {
  isLoading: boolean
}

/** The categories of one kind in the category manager. */
export class CategoryTab extends BaseScreen<object, State, Props> {
  state: State = { typeList: [], allCount: 0, otherCount: 0, isLoading: true }

  componentDidMount() {
    const { kind } = this.props
    this.load()
    this.listen('eventTypeReload', added => (added === null || added === kind) && this.load())
    this.listen('eventTypeDelSuccess', ({ code, type }) => {
      if (type === kind)
        this.setState(({ typeList }) => ({ typeList: typeList.filter(one => one.code !== code) }))
    })
  }

  private async load() {
    const storeCode = d.user?.merchantCode ?? ''
    this.setState({ isLoading: true })
    const answer = await this.latest(
      this.props.kind === SOURCE_CATEGORY
        ? eventType_get({ storeCode, type: SOURCE_CATEGORY })
        : eventType_eventTypeListget({ storeCode, countEvent: 1, excludeEmpty: 0, statuses: '[1,2]' }),
    )
    if (answer?.success) this.setState(answer.data)
    if (answer) this.setState({ isLoading: false })
  }

  renderContentView() {
    const { isLoading, typeList, allCount, otherCount } = this.state
    return (
      <FormPage status={isLoading ? 'loading' : 'content'}>
        <CategoryManagePanel
          typeList={typeList}
          allCount={allCount}
          otherCount={otherCount}
          delTypeFunc={this.props.delTypeFunc}
        />
      </FormPage>
    )
  }
}
