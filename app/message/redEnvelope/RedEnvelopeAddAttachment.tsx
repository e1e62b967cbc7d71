import { Page } from '../../component/layout/Page'
import { AttachmentTabBar } from '../../component/tabs/AttachmentTabBar'
import { TopTabs } from '../../component/tabs/TopTabs'
import { useScreen } from '../../core/hooks/useScreen'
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
export default function RedEnvelopeAddAttachment({
  attachmentCallbackData,
  attachedType,
  selectedIndex,
  item,
  merchantCode = '',
  showAttachment,
}: AddAttachmentParams) {
  const { exitView } = useScreen()

  const pickerProps = <T extends AttachedItem>(kind: AttachmentKind) => ({
    merchantCode,
    callbackData: (result: AttachmentPickResult<T>) => {
      attachmentCallbackData?.({ attachedType: kind, ...result })
      exitView()
    },
    ...(attachedType === kind && { attachedId: selectedIndex, attached: item as T }),
  })

  return (
    <Page back title="添加附件" scroll={false}>
      <TopTabs
        tabs={showAttachment ? TABS.slice(1) : TABS}
        first={showAttachment ? 'dynamic' : attachedType || 'goods'}
        renderPage={kind =>
          kind === 'goods' ? (
            <ProductAttachmentPicker {...pickerProps('goods')} />
          ) : (
            <NewsAttachmentPicker {...pickerProps('dynamic')} />
          )
        }
        renderBar={bar => <AttachmentTabBar {...bar} showAttachment={showAttachment} />}
      />
    </Page>
  )
}
