import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { agencyCalls } from '../../core/calls/agency'
import { goodsCalls } from '../../core/calls/goods'
import { sourceCalls } from '../../core/calls/sources'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { type Category, type CategoryEntry, NO_CATEGORY, UNSORTED } from '../../core/types/category'
import { BaseScreen } from '../../shell/BaseScreen'
import { EMPTY_LIST } from '../list/PagedRows'
import { SelectAllBar } from '../list/SelectAllBar'
import { CategoryRow } from './CategoryRow'
import type { CategoryPickerParams } from './pickerParams'

const calls = service({ ...agencyCalls, ...goodsCalls, ...sourceCalls })

interface Listed {
  typeList: Category[]
  allCount?: number
  otherCount?: number
}

interface State extends Listed {
  selection: CategoryEntry[]
  isLoading: boolean
}

const fetchCategories = async (params: CategoryPickerParams): Promise<Listed | null> => {
  const { eventTypeParams, productTypeParams } = params
  if (eventTypeParams?.awaitStatuses) {
    const { agentCode, awaitStatuses: statuses } = eventTypeParams
    const tags = await calls.eventType_agentTagListget({
      agentCode,
      statuses,
      productStatuses: '[1,2,4]',
      self: 0,
    })
    return tags.success && tags.data ? { typeList: tags.data } : null
  }
  const { success, message, data } = await (eventTypeParams
    ? calls.eventType_eventTypeListget(eventTypeParams)
    : calls.eventType_productTypeListget(productTypeParams!))
  if (!success) toast(`获取分类列表失败，${message}`)
  return success ? data : null
}

/** Lets its opener's user choose one of an enterprise's categories, or several. */
export default class MerchantCardCategorySelectPage extends BaseScreen<CategoryPickerParams, State> {
  state: State = { typeList: [], selection: this.params.categorySelectsList ?? [], isLoading: false }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const { merchantCode, eventTypeParams, productTypeParams } = this.params
    if (this.state.isLoading || !merchantCode || !(eventTypeParams || productTypeParams)) return
    this.setState({ isLoading: true })
    const listed = await fetchCategories(this.params)
    if (!listed) return this.setState({ isLoading: false })
    this.setState(({ selection }) => ({
      ...listed,
      selection: selection.flatMap(chosen => listed.typeList.find(({ code }) => code === chosen.code) ?? []),
      isLoading: false,
    }))
  }

  private choose(entry: CategoryEntry, itemIndex: number) {
    this.params.onPressItemFunc?.(entry.code, { ...entry, itemIndex })
    this.exitView()
  }

  private isChosen = ({ code }: Category) => this.state.selection.some(chosen => chosen.code === code)

  private toggle(category: Category) {
    if (!category.code) return
    const others = this.state.selection.filter(({ code }) => code !== category.code)
    this.setState({ selection: this.isChosen(category) ? others : [...others, category] })
  }

  private toggleAll = () =>
    this.setState(({ selection, typeList }) => ({
      selection: selection.length === typeList.length ? [] : typeList,
    }))

  private confirm = () => {
    const { selection } = this.state
    this.params.onPressAllFunc?.((selection.length ? selection : [UNSORTED]).map(entry => ({ ...entry })))
    this.exitView()
  }

  private renderRows() {
    const { bSelects, bShowAllCategory, bShowNoneCategory } = this.params
    const { typeList, allCount, otherCount } = this.state
    if (bSelects)
      return typeList.map(category => (
        <CategoryRow
          key={category.code}
          name={category.name}
          count={category.count || undefined}
          isChecked={this.isChosen(category)}
          onPress={() => this.toggle(category)}
        />
      ))
    const entries: (CategoryEntry | false | undefined)[] = [
      bShowAllCategory && { code: null, name: '全部分类', count: allCount },
      ...typeList,
      bShowNoneCategory && { code: NO_CATEGORY, name: '其他', count: otherCount },
    ]
    return entries.map(
      (entry, itemIndex) =>
        entry && (
          <CategoryRow
            key={String(entry.code)}
            name={entry.name}
            count={entry.count || undefined}
            onPress={() => this.choose(entry, itemIndex)}
          />
        ),
    )
  }

  renderContentView() {
    const { merchantCode, bSelects } = this.params
    const { typeList, selection, isLoading } = this.state
    const isOwn = Boolean(merchantCode) && merchantCode === d.user?.merchantCode
    return (
      <FormPage
        title="查看分类"
        back={this.getBackView()}
        status={isLoading ? 'loading' : 'content'}
        onRefresh={this.load}
        foot={
          bSelects && (
            <SelectAllBar
              isAll={typeList.length > 0 && typeList.every(this.isChosen)}
              onToggle={this.toggleAll}
            >
              <AppText style={styles.count}>
                {selection.some(({ code }) => code) && `已选${selection.length}个`}
              </AppText>
              <BigButton label="选择加入" type="middle" onPress={this.confirm} />
            </SelectAllBar>
          )
        }
      >
        {typeList.length || isLoading ? (
          <Card>{this.renderRows()}</Card>
        ) : (
          <>
            {isOwn && <AppText style={styles.banner}>创建分类功能请使用PC后台</AppText>}
            <EmptyView noticeString={EMPTY_LIST} fontColor={colors.muted} />
          </>
        )}
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  count: { ...type.note, color: colors.muted },
  banner: {
    ...type.body,
    padding: w1(14),
    textAlign: 'center',
    color: colors.main,
    borderRadius: radius.card,
    backgroundColor: colors.mainSoft,
  },
})
