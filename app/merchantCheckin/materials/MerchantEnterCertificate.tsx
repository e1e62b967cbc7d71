import { FormPage } from '../../component/form/FormPage'
import { Section } from '../../component/form/rows'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { profile } from '../../core/account/profile'
import { BUSINESS } from '../../core/config'
import type { AuditedEnterprise } from '../../core/types/enterprise'
import { CheckinFlowBanner } from '../parts/artwork'
import { openAuditStandard } from './AuditMark'
import { MaterialScreen } from './MaterialScreen'
import { MerchantHeadimgUpload } from './MerchantHeadimgUpload'
import { docsOf, materialsOf, materialsProblem } from './materialRules'

const NATURES = [
  { key: 1, name: '企业入驻' },
  { key: 0, name: '个人入驻' },
] as const

/** The materials of a check-in. Leaving it closes the whole flow. */
export default class MerchantEnterCertificate extends MaterialScreen<{ go_back_key?: string }> {
  componentWillUnmount() {
    if (this.goBackKey) this.exitFrom(this.goBackKey)
  }

  protected valuesOf(record: AuditedEnterprise | null) {
    return { ...materialsOf(record), headimg: '', albumBg: [] }
  }

  protected problem() {
    return materialsProblem(this.block.checkinType, this.state.values)
  }

  private submit = () => {
    const { values } = this.state
    const { headimg, albumBg, nature } = values
    this.send({
      headimg,
      nature,
      docs: JSON.stringify(docsOf(values)),
      albumBg: JSON.stringify(albumBg),
      items: 'headimg,docs,albumBg,nature',
    })
  }

  protected async onSubmitted() {
    await profile()
    this.popMainMine(BUSINESS)
  }

  renderContentView() {
    const { status, record, values } = this.state
    const tabs = record?.merchantType === 'merchant' && (
      <TopTabBar tabs={NATURES} selected={values.nature} onSelect={nature => this.change({ nature })} />
    )
    return (
      <FormPage
        title="企业信息"
        back={this.getBackView()}
        right={this.getPressView('审核标准', openAuditStandard)}
        header={tabs}
        status={status}
      >
        <CheckinFlowBanner checkinType={record?.merchantType} />
        <Section>
          <MerchantHeadimgUpload address={values.headimg} onChange={headimg => this.change({ headimg })} />
        </Section>
        {this.renderPapers('上传', this.submit)}
      </FormPage>
    )
  }
}
