import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { FilterTagGrid } from '../../component/tabs/FilterTagChip'
import { colors } from '../../component/theme'
import { LongList } from '../../large_list/LongList'
import { BaseScreen } from '../../shell/BaseScreen'
import type { HelpQuestion, HelpRole, HelpType } from './calls'
import { HelpTypeCard } from './HelpTypeCard'
import { helpPage } from './helpCenterApi'

interface State {
  firstTypeList: HelpType[]
  /** The code of the selected tab. */
  pCode: string | null
  secondList: HelpType[]
  /** By the codes of their types. */
  previews: Record<string, HelpQuestion[] | undefined>
  status: 'init' | 'loading' | 'content' | 'error'
}

function HelpTypeTabs(props: { types: HelpType[]; pCode: string | null; onPress: (type: HelpType) => void }) {
  const tags = props.types.map(one => ({ ...one, isYesShow: one.code === props.pCode }))
  return (
    <View style={styles.tabs}>
      <FilterTagGrid tags={tags} onPress={props.onPress} />
    </View>
  )
}

/** All types of questions of a role: the first level as tabs, the second as cards. */
export default class HelpCenterHome extends BaseScreen<{ role?: HelpRole }, State> {
  state: State = { firstTypeList: [], pCode: null, secondList: [], previews: {}, status: 'init' }
  private readonly role = this.params.role ?? 0
  private asked = new Set<string>()

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    this.setState({ status: 'loading' })
    const answer = await this.latest(helpPage('firstType', { limit: 20, role: this.role, pCode: null }))
    if (!answer) return
    if (!answer.success) return this.setState({ status: 'error' })
    const firstTypeList = answer.data?.list ?? []
    this.asked.clear()
    this.setState({ firstTypeList, secondList: [], previews: {}, status: 'content' })
    if (firstTypeList.length) this.select(firstTypeList[0])
  }

  private select = async ({ code: pCode }: HelpType) => {
    this.setState({ pCode, status: 'loading' })
    const answer = await this.latest(helpPage('secondType', { limit: 300, role: this.role, pCode }))
    if (!answer) return
    if (answer.success) this.setState({ secondList: answer.data?.list ?? [], status: 'content' })
    else this.setState({ secondList: [], status: 'error' })
  }

  private askPreview = async (pCode: string) => {
    if (this.asked.has(pCode)) return
    this.asked.add(pCode)
    const answer = await helpPage('data', { limit: 3, role: null, pCode })
    if (!answer.success) return void this.asked.delete(pCode)
    const preview = answer.data?.list.slice(0, 3) ?? []
    this.setState(({ previews }) => ({ previews: { ...previews, [pCode]: preview } }))
  }

  private openType = ({ id, typeName, code }: HelpType) =>
    this.openView('JoinDetailList', { item: id, role: this.role, title: typeName, code })

  renderContentView() {
    const { firstTypeList, pCode, secondList, previews, status } = this.state
    return (
      <Page
        title="问题总汇"
        back={this.getBackView()}
        header={
          firstTypeList.length > 0 && (
            <HelpTypeTabs types={firstTypeList} pCode={pCode} onPress={this.select} />
          )
        }
        status={status}
        onRetry={this.load}
        scroll={false}
      >
        <LongList
          items={secondList}
          extraData={previews}
          drawItem={one => (
            <HelpTypeCard
              data={one}
              preview={previews[one.code]}
              askPreview={this.askPreview}
              onPress={this.openType}
            />
          )}
          empty={status === 'content' ? <EmptyView /> : undefined}
          refreshing={false}
          onRefresh={this.load}
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({ tabs: { padding: w1(12), backgroundColor: colors.surface } })
