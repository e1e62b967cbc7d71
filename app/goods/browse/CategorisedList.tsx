import type { ReactNode } from 'react'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import type { Answer } from '../../core/call'
import type { Category, CategoryCode } from '../../core/types/category'
import { BaseScreen } from '../../shell/BaseScreen'

export interface CategorisedState {
  typeList: Category[]
  categoryCode: CategoryCode
}

/** A list under the chips of an enterprise's own categories. */
export abstract class CategorisedList<P extends object, More = object> extends BaseScreen<
  P,
  CategorisedState,
  More
> {
  state: CategorisedState = { typeList: [], categoryCode: null }
  protected abstract pager: { refresh: (clear: boolean) => unknown }

  /** A chosen category that is gone gives way to all. */
  protected async showChips(request: Promise<Answer<{ typeList: Category[] }>>) {
    const answer = await this.latest(request)
    if (!answer?.success) return
    const { typeList } = answer.data
    this.setState({ typeList })
    const { categoryCode } = this.state
    if (categoryCode && !typeList.some(({ code }) => code === categoryCode)) this.changeEventType(null)
  }

  protected changeEventType = (categoryCode: CategoryCode) =>
    this.setState({ categoryCode }, () => this.pager.refresh(true))

  protected renderChips(nameOfAll: string, onShowAll: () => void): ReactNode {
    const { typeList, categoryCode } = this.state
    return (
      typeList.length > 0 && (
        <CategoryChipBar
          solid
          data={[{ code: null, name: nameOfAll }, ...typeList]}
          categoryCode={categoryCode}
          changeEventType={this.changeEventType}
          onShowAll={onShowAll}
        />
      )
    )
  }
}
