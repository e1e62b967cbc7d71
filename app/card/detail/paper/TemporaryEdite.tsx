import Briefcase from 'lucide-react-native/icons/briefcase'
import Building2 from 'lucide-react-native/icons/building-2'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import Phone from 'lucide-react-native/icons/phone'
import User from 'lucide-react-native/icons/user'
import { createRef } from 'react'
import { View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Card, FormPage } from '../../../component/form/FormPage'
import { PageFoot } from '../../../component/layout/Page'
import { AddressLocationInput } from '../../../component/places/AddressLocationInput'
import { w1 } from '../../../component/screenScale'
import { PAPER_FIELDS, type PaperCard, type PaperFields } from '../../../core/calls/paperCards'
import { emit } from '../../../core/events'
import { askBeforeLeaving } from '../../../shell/askBeforeLeaving'
import { BaseScreen } from '../../../shell/BaseScreen'
import { PaperCardFormRow, PortraitRow } from '../parts/PaperCardFormRow'
import { RelateEnterprisePopup } from '../related/RelateEnterprisePopup'
import { temporaryCardService } from './temporaryCardService'

export interface PaperEditorParams extends Partial<PaperCard> {
  routerKey?: 'TemporaryDetail' | 'TemporaryClerkAdd'
}

interface State {
  status: 'loading' | 'content'
  fields: PaperFields
  /** Warns that another paper card holds the number. */
  visible: boolean
}

const ROWS = [
  { field: 'name', title: '姓名', icon: User },
  { field: 'phone', title: '手机', icon: Phone, keyboardType: 'phone-pad' },
  { field: 'wx', title: '微信', icon: MessageCircle, isRequest: false },
  { field: 'company', title: '公司', icon: Building2 },
  { field: 'position', title: '职位', icon: Briefcase },
] as const

/** Adds a paper card from what was recognised, or changes a saved one. */
export default class TemporaryEdite extends BaseScreen<PaperEditorParams, State> {
  state: State = {
    status: 'content',
    visible: false,
    fields: Object.fromEntries(PAPER_FIELDS.map(name => [name, this.params[name] ?? ''])) as PaperFields,
  }
  private address = createRef<AddressLocationInput>()
  private isEdited = false
  private leave = askBeforeLeaving(this, {
    isEdited: () => this.isEdited || Boolean(this.address.current?.isEdited),
  })

  private get isNew() {
    return this.params.routerKey === 'TemporaryClerkAdd'
  }

  async componentDidMount() {
    const { phone } = this.state.fields
    const count = phone ? await temporaryCardService.checkHasPhone({ phone }).catch(() => 0) : 0
    this.setState({ visible: this.isNew && count > 0 })
  }

  private change = (change: Partial<PaperFields>) => {
    this.isEdited = true
    this.setState(({ fields }) => ({ fields: { ...fields, ...change } }))
  }

  private save = async () => {
    const { routerKey: _, ...clerkInfo } = this.params
    const fields = {
      ...this.state.fields,
      addr: this.address.current?.getData().addr || this.state.fields.addr,
    }
    this.setState({ status: 'loading' })
    try {
      await (this.isNew
        ? temporaryCardService.addClerk(fields)
        : temporaryCardService.editeClerk({ ...(clerkInfo as PaperCard), ...fields }))
    } catch {
      // The service has told the user why.
      return this.setState({ status: 'content' })
    }
    if (this.isNew) emit('temporaryClerkAdded')
    this.exitView()
  }

  private giveUp = () => this.setState({ visible: false }, this.exitView)

  renderContentView() {
    const { status, fields, visible } = this.state
    return (
      <>
        <FormPage
          title={this.isNew ? '新增临时名片' : '编辑临时名片'}
          back={this.getBackView(this.leave)}
          status={status}
          foot={
            <PageFoot>
              <BigButton label="保存" onPress={this.save} />
            </PageFoot>
          }
        >
          <Card>
            <PortraitRow headimg={fields.headimg} onChange={headimg => this.change({ headimg })} />
            {ROWS.map(({ field, ...row }) => (
              <PaperCardFormRow
                key={field}
                {...row}
                value={fields[field]}
                onChangeText={text => this.change({ [field]: text })}
              />
            ))}
          </Card>
          <Card>
            <View style={{ paddingHorizontal: w1(14) }}>
              <AddressLocationInput
                ref={this.address}
                title="公司地址"
                isRequest
                isTemporaryClerk
                data={{ addr: fields.addr }}
              />
            </View>
          </Card>
        </FormPage>
        <RelateEnterprisePopup
          visible={visible}
          title="提示"
          subName="已有相同手机号的临时名片"
          tipName="是否继续新增"
          handleClose={this.giveUp}
          handleComfire={() => this.setState({ visible: false })}
        />
      </>
    )
  }
}
