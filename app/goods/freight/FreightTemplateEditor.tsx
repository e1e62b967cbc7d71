import { AddressForm } from '../../account/address/AddressForm'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Field } from '../../component/form/Field'
import { Card, FormPage } from '../../component/form/FormPage'
import { StrokeArrowIcon } from '../../component/icons'
import { PageFoot } from '../../component/layout/Page'
import { type Tab, TopTabBar } from '../../component/tabs/TopTabBar'
import { placeCalls } from '../../core/calls/places'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import {
  BY_PIECE,
  BY_WEIGHT,
  type ChargeType,
  type FreightArea,
  type FreightTemplate,
} from '../../core/types/freight'
import { askBeforeLeaving } from '../../shell/askBeforeLeaving'
import { BaseScreen } from '../../shell/BaseScreen'
import { freightCalls } from '../calls'
import { FormLine } from './FormLine'
import { PaidAreaRow } from './PaidAreaRow'
import { ProvinceGrid } from './ProvinceGrid'
import {
  allSelect,
  backbackSelect,
  moveTo,
  type ProvinceSets,
  type RuleField,
  toggleFree,
  withRule,
} from './provinceSets'
import { formOf, formRefusal, requestOf, type TemplateForm } from './templateForm'

const calls = service({ ...freightCalls, order_city__List: placeCalls.provinceList })

const COUNTRY = '01'

const CHARGE_TYPES: Tab<ChargeType>[] = [
  { key: BY_PIECE, name: '按件数计费' },
  { key: BY_WEIGHT, name: '按重量计费' },
]

export interface TemplateEditorParams {
  /** The template to change with `isupdate`, or to copy without. */
  data?: FreightTemplate
  isupdate?: boolean
  /** Will own a new template; the user's own enterprise by default. */
  merchantData?: { code?: string } | null
}

interface State extends TemplateForm {
  /** Null until they have loaded. */
  provinces: FreightArea[] | null
  /** The picker of the place from which goods are sent is open. */
  showReward: boolean
  isSaving: boolean
}

/** Creates, copies and changes a freight template. */
export default class FreightTemplateEditor extends BaseScreen<TemplateEditorParams, State> {
  state: State = { ...formOf(this.params.data), provinces: null, showReward: false, isSaving: false }
  private opened = this.entries()
  private leave = askBeforeLeaving(this, { isEdited: () => this.entries() !== this.opened })

  private entries() {
    const { provinces, showReward, isSaving, ...form } = this.state
    return JSON.stringify(form)
  }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const answer = await this.latest(calls.order_city__List(COUNTRY))
    if (!answer) return
    if (!answer.success || !answer.data?.length) return toast('获取数据失败!')
    this.setState({
      provinces: answer.data.map(({ code, name }) => ({ provinceCode: code, provinceName: name })),
    })
  }

  private changeSets(change: (sets: ProvinceSets) => ProvinceSets) {
    this.setState(({ sets }) => ({ sets: change(sets) }))
  }

  private select = (area: FreightArea) => this.changeSets(sets => toggleFree(sets, area))
  private deletecity = (area: FreightArea) => this.changeSets(sets => moveTo(sets, area, 'notpay'))
  private onkeypay = (area: FreightArea) => this.changeSets(sets => moveTo(sets, area, 'free'))
  private onkeyuserpay = (area: FreightArea) => this.changeSets(sets => moveTo(sets, area, 'paid'))
  private changeRule = (area: FreightArea, field: RuleField, text: string) =>
    this.changeSets(sets => withRule(sets, area, field, text))
  private dissmissFun = () => this.setState({ showReward: false })

  private submit = async () => {
    const { data, isupdate, merchantData } = this.params
    const { provinces, isSaving } = this.state
    const owner = isupdate ? data?.code : merchantData?.code || d.user?.merchantCode
    if (!owner || isSaving) return
    const refusal = formRefusal(this.state)
    if (refusal) return toast(refusal)
    // The free provinces are taken from the list: without it, saving would drop them all.
    if (!provinces) {
      toast('省份列表尚未加载，请稍后再试')
      return this.load()
    }
    const request = requestOf(this.state, provinces)
    this.setState({ isSaving: true })
    const { success, message } = await (isupdate
      ? calls.logisticstemplateupdate({ ...request, code: owner })
      : calls.logisticstemplateadd({ ...request, storeCode: owner }))
    this.setState({ isSaving: false })
    toast(message)
    if (!success) return
    emit('ActivityAddSuccess')
    this.exitView()
  }

  private renderBasics() {
    const { name, origin, address } = this.state
    return (
      <Card>
        <Field
          label="模板名称"
          placeholder="请输入模板名称"
          maxLength={20}
          value={name}
          onChangeText={text => this.setState({ name: text })}
        />
        <Press accessibilityLabel="发货地区" onPress={() => this.setState({ showReward: true })}>
          <Field
            label="发货地区"
            placeholder="请选择省、市、区"
            value={origin.map(({ label }) => label).join('-')}
            readOnly
            pointerEvents="none"
          >
            <StrokeArrowIcon />
          </Field>
        </Press>
        <Field
          label="详细地址"
          placeholder="请输入详细地址"
          maxLength={60}
          value={address}
          onChangeText={text => this.setState({ address: text })}
        />
      </Card>
    )
  }

  private renderSets() {
    const { provinces, sets, chargeType } = this.state
    const gridActions: Record<string, () => void> = provinces
      ? {
          全选: () => this.changeSets(() => allSelect(provinces)),
          反选: () => this.changeSets(now => backbackSelect(now, provinces)),
        }
      : { 重新加载: this.load }
    return (
      <>
        <Card>
          <FormLine isHeading title="包邮区域" note={`已选${sets.free.length}个`} actions={gridActions} />
          {provinces && <ProvinceGrid provinces={provinces} ticked={sets.free} onToggle={this.select} />}
        </Card>
        <Card>
          <FormLine
            isHeading
            title="买家付邮区域"
            note={sets.paid.length ? '' : '取消勾选的省份在这里设置运费'}
          />
          {sets.paid.map(row => (
            <PaidAreaRow
              key={row.provinceName}
              row={row}
              isByWeight={chargeType === BY_WEIGHT}
              onChange={this.changeRule}
              onDelete={this.deletecity}
            />
          ))}
        </Card>
        <Card>
          <FormLine isHeading title="不配送区域" note="未设置的省份同样不配送" />
          {sets.notpay.map(area => (
            <FormLine
              key={area.provinceName}
              title={area.provinceName}
              actions={{
                变为包邮: () => this.onkeypay(area),
                变为买家付邮: () => this.onkeyuserpay(area),
              }}
            />
          ))}
        </Card>
      </>
    )
  }

  renderContentView() {
    const { chargeType, showReward, isSaving } = this.state
    return (
      <FormPage
        title={this.params.isupdate ? '更新运费模板' : '新增运费模板'}
        back={this.getBackView(this.leave)}
        status={isSaving ? 'loading' : 'content'}
        foot={
          <PageFoot>
            <BigButton label="保存" onPress={this.submit} />
          </PageFoot>
        }
      >
        {this.renderBasics()}
        <TopTabBar
          look="segments"
          tabs={CHARGE_TYPES}
          selected={chargeType}
          onSelect={chosen => this.setState({ chargeType: chosen })}
        />
        {this.renderSets()}
        <BottomPopup visible={showReward} onClose={this.dissmissFun}>
          <AddressForm
            commitFun={origin => this.setState({ origin, showReward: false })}
            dissmissFun={this.dissmissFun}
          />
        </BottomPopup>
      </FormPage>
    )
  }
}
