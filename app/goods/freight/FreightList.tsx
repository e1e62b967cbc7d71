import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { ask } from '../../core/dialog'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { FreightTemplate } from '../../core/types/freight'
import { Pager } from '../../large_list/Pager'
import { BaseScreen } from '../../shell/BaseScreen'
import { freightCalls } from '../calls'
import { PagedRows } from '../list/PagedRows'
import { FreightTemplateItem } from './FreightTemplateItem'

const { logisticstemplatepage, logisics_before_delete, logisics_delete } = service(freightCalls)

export interface FreightListParams {
  /** Whose templates are listed; the user's own enterprise by default. */
  merchantData?: { code?: string } | null
  /** Makes the list a picker: a tap hands the template over and closes it. */
  itemOnPress?: (template: FreightTemplate) => void
}

/** The freight templates of an enterprise. */
export default class FreightList extends BaseScreen<FreightListParams, { isDeleting: boolean }> {
  state = { isDeleting: false }
  private pager = new Pager<FreightTemplate>(
    async page => {
      const merchantCode = this.params.merchantData?.code || d.user?.merchantCode
      if (!merchantCode) return { rows: [], last: true }
      const { success, data } = await logisticstemplatepage(page, merchantCode)
      if (success) return { rows: data.list ?? [], last: data.list?.length !== data.limit }
      toast('暂无数据,可新增运费模板！')
      return null
    },
    () => this.forceUpdate(),
  )

  componentDidMount() {
    this.pager.refresh()
    this.listen('ActivityAddSuccess', () => this.pager.refresh())
  }

  private selectItem = (template: FreightTemplate) => {
    const { itemOnPress } = this.params
    if (!itemOnPress) return this.openView('LogisticsDetail', { code: template.code })
    itemOnPress(template)
    this.exitView()
  }

  private add = () => this.openView('AddFreight', { merchantData: this.params.merchantData })

  private openEditor = (isupdate: boolean) => (data: FreightTemplate) =>
    this.openView('UpdateFreight', { data, isupdate, merchantData: this.params.merchantData })

  private expressDelete = async ({ code }: FreightTemplate) => {
    const usage = await this.latest(logisics_before_delete(code))
    if (!usage) return
    const subject =
      usage.success && usage.data > 0
        ? `您要删除的运费模板正在被${usage.data}个仓储使用，`
        : '您要删除该物流模板，'
    ask({
      title: '模板删除提醒',
      description: `${subject}如果删除模板对应的在售商品将全部变为 '默认全部包邮'。`,
      buttons: [
        { label: '坚持删除', color: colors.danger, onPress: () => this.remove(code) },
        { label: '取消' },
      ],
      onDismiss: () => {},
    })
  }

  private async remove(code: string) {
    this.setState({ isDeleting: true })
    if ((await logisics_delete(code)).success) await this.pager.refresh()
    this.setState({ isDeleting: false })
  }

  private renderRow = (template: FreightTemplate) => (
    <FreightTemplateItem
      data={template}
      onPress={this.selectItem}
      editeExpress={this.openEditor(true)}
      copyNewExpress={this.openEditor(false)}
      expressDelete={this.expressDelete}
    />
  )

  renderContentView() {
    return (
      <Page
        title="运费模板"
        back={this.getBackView()}
        right={this.getPressView('新增模板', this.add)}
        status={this.state.isDeleting ? 'loading' : 'content'}
        scroll={false}
      >
        <PagedRows pager={this.pager} renderItem={this.renderRow} />
      </Page>
    )
  }
}
