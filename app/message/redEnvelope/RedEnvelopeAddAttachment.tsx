import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { TopTabs } from '../../component/tabs/TopTabs'
import { goodsCalls } from '../../core/calls/goods'
import { merchantCalls } from '../../core/calls/merchants'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { CYList } from '../../large_list/CYList'
import { BaseScreen } from '../../shell/BaseScreen'
import { coverOf } from '../bubbles/ChatGoodsBubble'
import { SelectableContactRow } from '../SelectableContactRow'
import { stillOf } from '../shareMessage'

type Kind = 'goods' | 'dynamic'
/** Goods, or a post. */
type Item = Record<string, any>

export interface Attachment {
  attachedType: Kind
  item: Item
  /** Its place in the list, which shows it as chosen the next time. */
  selectedIndex: number
}

export interface AddAttachmentParams {
  attachmentCallbackData?: (attachment: Attachment) => void
  selectedIndex?: number
  attachedType?: Kind | ''
  merchantCode?: string
  /** Only a post can be attached. */
  showAttachment?: boolean
}

const { eventFastPage } = service(goodsCalls)
const { bizUserMerchantNewPage } = service(merchantCalls)

const PAGE = 10
const TABS = [
  { key: 'goods', name: '商品' },
  { key: 'dynamic', name: '动态' },
]

export const attachmentName = (item: Item): string => item.title || item.description || '动态'

interface PickerProps {
  kind: Kind
  merchantCode: string
  initialIndex: number
  onSure: (attachment: Attachment) => void
}

function AttachmentPicker({ kind, merchantCode, initialIndex, onSure }: PickerProps) {
  const [selectedIndex, setSelectedIndex] = useState(initialIndex)
  const [items] = useState<Item[]>([])
  const load = useCallback(
    async (index: number) => {
      const answer = await (kind === 'goods'
        ? eventFastPage({ storeCode: merchantCode, index, limit: PAGE })
        : bizUserMerchantNewPage({ merchantCode, pageIndex: index, pageLimit: PAGE }))
      if (!answer.success) return null
      const list: Item[] = answer.data?.list ?? []
      items.splice((index - 1) * PAGE, PAGE, ...list)
      return list
    },
    [kind, merchantCode, items],
  )
  const confirm = () => {
    const item = items[selectedIndex]
    if (item) onSure({ attachedType: kind, item, selectedIndex })
    else toast(kind === 'goods' ? '请选择一个商品' : '请选择一条动态')
  }
  const renderRow = ({ item, index }: { item: Item; index: number }) => {
    const headimg =
      kind === 'goods' ? coverOf(item) || coverOf(item.product ?? {}) : stillOf(item.fileUrls?.[0])
    return (
      <SelectableContactRow
        data={{ name: attachmentName(item), headimg }}
        selected={index === selectedIndex}
        onPressSelectEdit={() => setSelectedIndex(index)}
      />
    )
  }
  return (
    <View style={styles.fill}>
      <CYList
        type="largeList"
        requestNetworkData={load}
        pageLimit={PAGE}
        renderIndexPath={renderRow}
        isShowNormalEmptyView
      />
      <PageFoot>
        <BigButton label="确认添加" onPress={confirm} />
      </PageFoot>
    </View>
  )
}

/** Chooses the goods or the post to which a task envelope leads. */
export default class RedEnvelopeAddAttachment extends BaseScreen<AddAttachmentParams> {
  private attach = (attachment: Attachment) => {
    this.params.attachmentCallbackData?.(attachment)
    this.exitView()
  }

  private renderPicker = (kind: Kind) => {
    const { attachedType, selectedIndex = -1, merchantCode = '' } = this.params
    return (
      <AttachmentPicker
        kind={kind}
        merchantCode={merchantCode}
        initialIndex={attachedType === kind ? selectedIndex : -1}
        onSure={this.attach}
      />
    )
  }

  renderContentView() {
    return (
      <Page title="添加附件" back={this.getBackView()} scroll={false}>
        {this.params.showAttachment ? (
          this.renderPicker('dynamic')
        ) : (
          <TopTabs tabs={TABS} renderPage={key => this.renderPicker(key as Kind)} />
        )}
      </Page>
    )
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
