import { FormPage } from '../../component/form/FormPage'
import type { LoadStatus } from '../../component/form/rows'
import { merchantEditCalls } from '../../core/calls/merchantEdit'
import { auditStatusFail } from '../../core/checkinConstants'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { maxMerchantNameLength } from '../../core/utils/enterpriseLabels'
import { GatedScreen } from '../../shell/GatedScreen'
import { AuditStandardLink, RefusalLink, showReasons } from '../materials/AuditMark'
import { TextSection } from './TextSection'

const { bizMerchantEditItem } = service(merchantEditCalls)

export interface NameParams {
  name?: string
  shortName?: string
  checkinType?: string
  nameAudit?: number
  nameReason?: string
  shortNameAudit?: number
  shortNameReason?: string
  onPress?: (name: string, shortName: string) => void
  /** Saves the names at once instead of handing them back. */
  bIsEdit?: boolean
}

interface State {
  status: LoadStatus
  name: string
  shortName: string
}

export const SHORT_NAME_LENGTH = 8

/** Saves both names, the full one first, and says how it went. */
export const saveNames = async (name: string, shortName: string): Promise<boolean> => {
  const first = await bizMerchantEditItem({ item: 'name', value: name })
  const { success } = first.success
    ? await bizMerchantEditItem({ item: 'shortName', value: shortName })
    : first
  if (first.success) emit('MerchantManageEdit')
  toast(success ? '编辑成功！' : '编辑失败！')
  return success
}

const mark = (state?: number, reason?: string) =>
  state === auditStatusFail && <RefusalLink onPress={() => showReasons(reason)} />

/** The full and the short name of an enterprise. */
export default class MerchantEnterInputName extends GatedScreen<NameParams, State> {
  state: State = { status: 'content', name: this.params.name ?? '', shortName: this.params.shortName ?? '' }

  private save = async () => {
    const { name, shortName, status } = this.state
    const { onPress, bIsEdit } = this.params
    if (!name.trim()) return toast('企业全称不能为空！')
    if (name.length > maxMerchantNameLength) return toast('企业全称长度超过限制')
    if (bIsEdit && status !== 'loading') {
      this.setState({ status: 'loading' })
      if (await saveNames(name, shortName)) this.exitView()
      this.setState({ status: 'content' })
    } else if (!bIsEdit && onPress) {
      onPress(name, shortName)
      this.exitView()
    }
  }

  renderContentView() {
    const { checkinType, nameAudit, nameReason, shortNameAudit, shortNameReason } = this.params
    const { status, name, shortName } = this.state
    return (
      <FormPage
        title="企业名称"
        back={this.getBackView()}
        right={this.getPressView('保存', this.save)}
        status={status}
      >
        <TextSection
          title="企业全称"
          placeholder="请填写全称（必填）"
          autoFocus
          maxLength={maxMerchantNameLength}
          mark={mark(nameAudit, nameReason)}
          value={name}
          onChangeText={text => this.setState({ name: text })}
        />
        {checkinType !== '365' && (
          <TextSection
            title="企业简称"
            placeholder="简称方便名称过长时展示（选填）"
            maxLength={SHORT_NAME_LENGTH}
            mark={mark(shortNameAudit, shortNameReason)}
            value={shortName}
            onChangeText={text => this.setState({ shortName: text })}
          />
        )}
        <AuditStandardLink />
      </FormPage>
    )
  }
}
