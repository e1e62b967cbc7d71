import { Page } from '../../component/layout/Page'
import { AttachmentTabBar } from '../../component/tabs/AttachmentTabBar'
import { TopTabs } from '../../component/tabs/TopTabs'
import { BaseScreen } from '../../shell/BaseScreen'
import type { AttachmentPickResult } from './AttachmentPicker'
import type { AttachedItem, Attachment, AttachmentKind } from './attachment'
import { NewsAttachmentPicker } from './NewsAttachmentPicker'
import { ProductAttachmentPicker } from './ProductAttachmentPicker'

export interface AddAttachmentParams {
  attachmentCallbackData?: (attachment: Attachment) => void
  /** What is attached already: its kind, its id and its record. */
  attachedType?: AttachmentKind | ''
  selectedIndex?: string
  item?: AttachedItem
  merchantCode?: string
  /** Only a post can be attached. */
  showAttachment?: boolean
}

const TABS = [
  { key: 'goods', name: '商品' },
  { key: 'dynamic', name: '动态' },
]

/** Chooses the goods or the post to which a task envelope leads. */
export default class RedEnvelopeAddAttachment extends BaseScreen<AddAttachmentParams> {
  private pickerProps<T extends AttachedItem>(kind: AttachmentKind) {
    const { attachedType, selectedIndex, item, merchantCode = '', attachmentCallbackData } = this.params
    const callbackData = (result: AttachmentPickResult<T>) => {
      attachmentCallbackData?.({ attachedType: kind, ...result })
      this.exitView()
    }
    return {
      merchantCode,
      callbackData,
      ...(attachedType === kind && { attachedId: selectedIndex, attached: item as T }),
    }
  }

  private renderPicker = (kind: string) =>
    kind === 'goods' ? (
      <ProductAttachmentPicker {...this.pickerProps('goods')} />
    ) : (
      <NewsAttachmentPicker {...this.pickerProps('dynamic')} />
    )

  renderContentView() {
    const { showAttachment, attachedType } = this.params
    return (
      <Page title="添加附件" back={this.getBackView()} scroll={false}>
        <TopTabs
          tabs={showAttachment ? TABS.slice(1) : TABS}
          first={showAttachment ? 'dynamic' : attachedType || 'goods'}
          renderPage={this.renderPicker}
          renderBar={bar => <AttachmentTabBar {...bar} showAttachment={showAttachment} />}
        />
      </Page>
    )
  }
}
