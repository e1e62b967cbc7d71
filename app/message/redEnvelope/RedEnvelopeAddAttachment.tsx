import { Page } from '../../component/layout/Page'
import { AttachmentTabBar } from '../../component/tabs/AttachmentTabBar'
import { TopTabs } from '../../component/tabs/TopTabs'
import { useReply } from '../../core/hooks/useReply'
import type { AttachedItem, AttachmentKind } from './attachment'
import { NewsAttachmentPicker } from './NewsAttachmentPicker'
import { ProductAttachmentPicker } from './ProductAttachmentPicker'

export interface AddAttachmentParams {
  /** The present attachment: its kind and its record. */
  attachedType?: AttachmentKind
  item?: AttachedItem
  merchantCode?: string
  /** Hides the goods, so that only a post can be attached. */
  showAttachment?: boolean
}

const TABS = [
  { key: 'goods', name: '商品' },
  { key: 'dynamic', name: '动态' },
]

/** Chooses the goods or the post that opens with a task envelope. */
export default function RedEnvelopeAddAttachment({
  attachedType,
  item,
  merchantCode = '',
  showAttachment,
}: AddAttachmentParams) {
  const reply = useReply<'RedEnvelopeAddAttachment'>()

  const pickerProps = <T extends AttachedItem>(kind: AttachmentKind) => ({
    merchantCode,
    attached: attachedType === kind ? (item as T) : undefined,
    onChosen: (chosen: T) => reply({ attachedType: kind, item: chosen }),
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
