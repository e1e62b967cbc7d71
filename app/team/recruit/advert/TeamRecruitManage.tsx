import { BigButton } from '../../../component/buttons/BigButton'
import { Page, PageFoot } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import { promptForPublicTraffic } from '../../../core/enterpriseSettings'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import { AlertDialog } from '../../../core/utils/alerts'
import { getMerchantStatusString } from '../../../core/utils/enterpriseLabels'
import { BaseScreen } from '../../../shell/BaseScreen'
import { ownStoreCode } from '../../lists'
import { look } from '../../look'
import { advertApi } from '../api'
import type { StaffingAd } from '../calls'
import { AddPlaceholder } from './AddPlaceholder'
import { AdvertCard } from './AdvertCard'

interface State {
  adverts: StaffingAd[]
  isBusy: boolean
}

/** Where an enterprise keeps its one advert. */
export default class TeamRecruitManage extends BaseScreen<{ merchantInfo?: Enterprise }, State> {
  state: State = { adverts: [], isBusy: false }

  componentDidMount() {
    this.listen('TeamSalesmanRecruitNewSuccess', this.load)
    this.load()
    promptForPublicTraffic('staffing')
  }

  private load = async () => {
    messageReq()
    if (!ownStoreCode()) return
    this.setState({ isBusy: true })
    const answer = await this.latest(advertApi.biz_merchant_staffing_getBy_merchantCode(ownStoreCode()))
    if (answer) this.setState({ isBusy: false, adverts: answer.success ? answer.data : this.state.adverts })
  }

  private edit = () => this.openView('TeamSalesmanRecruitPublic', { merchantInfo: this.params.merchantInfo })

  private publish = () => {
    const { merchantInfo } = this.params
    if (this.state.adverts.length) return toast('只能发布一条招聘信息！')
    if (merchantInfo?.status === 1) return this.edit()
    const phrase = getMerchantStatusString(merchantInfo)
    if (phrase) toast(`${phrase}，暂不支持发布招聘`)
  }

  private async remove(id: string) {
    this.setState({ isBusy: true })
    const { success } = await advertApi.biz_merchant_staffing_delete(id)
    this.setState({ isBusy: false })
    if (success) this.load()
    toast(success ? '删除成功！' : '删除失败！')
  }

  render() {
    const { adverts, isBusy } = this.state
    const askToRemove = ({ id }: StaffingAd) =>
      AlertDialog('删除招聘信息', '此操作无法撤回，是否要删除该招聘信息', () => this.remove(id))
    return (
      <Page
        title="招聘管理"
        back={this.getBackView()}
        status={isBusy ? 'loading' : 'content'}
        onRefresh={this.load}
        contentStyle={look.page}
        foot={
          <PageFoot>
            <BigButton
              label="新增发布"
              backgroundColor={adverts.length ? colors.hint : colors.main}
              onPress={this.publish}
            />
          </PageFoot>
        }
      >
        {adverts.map(advert => (
          <AdvertCard
            key={advert.id}
            advert={advert}
            onEdit={this.edit}
            onDelete={() => askToRemove(advert)}
          />
        ))}
        {adverts.length === 0 && <AddPlaceholder text="您暂还未发布招聘广告" onPress={this.publish} />}
      </Page>
    )
  }
}
