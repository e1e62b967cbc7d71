import { View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { AppText } from '../../../component/text/AppText'
import type { GroupJoinApplication } from '../../../core/types/groups'
import type { LoadPage, Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import { MORE_BUTTON } from '../../../large_list/PagingFooter'
import { type Paging, quietOrEmpty } from '../../../large_list/paging'
import { groupPayApi } from '../api'
import { checkboxProps, PickMark } from '../picker/PickMark'
import { plainRow } from '../picker/rowStyles'

export const PENDING = '[0]'
export const PROCESSED = '[1,2]'

export const applicationPages =
  (merchantCode: string, status: string): LoadPage<GroupJoinApplication> =>
  async (page, isFirst) => {
    const query = { index: isFirst ? 0 : page, limit: 10, status, merchantCode }
    return quietOrEmpty(await groupPayApi.getMultipleGroupsMerchantGroupApplyPage(query))
  }

interface Props {
  pager: Pager<GroupJoinApplication>
  paging: Paging<GroupJoinApplication>
  /** The ids of the chosen applications. Without it the list shows decided applications, which cannot be chosen. */
  chosen?: readonly string[]
  onToggle?: (id: string) => void
}

function GroupApplyRow({
  item,
  chosen,
  onToggle,
}: { item: GroupJoinApplication } & Pick<Props, 'chosen' | 'onToggle'>) {
  const person = (
    <>
      <Portrait address={item.headimg} size={48} />
      <AppText numberOfLines={1} style={plainRow.name}>
        {item.name}
      </AppText>
    </>
  )
  if (!chosen)
    return (
      <View style={plainRow.row}>
        {person}
        <AppText style={plainRow.note}>{item.status === 2 ? '已拒绝' : '已同意'}</AppText>
      </View>
    )
  const mark = chosen.includes(item.id) ? 'on' : 'off'
  return (
    <Press guard={0} {...checkboxProps(mark)} onPress={() => onToggle?.(item.id)} style={plainRow.row}>
      <PickMark mark={mark} />
      {person}
    </Press>
  )
}

export function GroupApplyList({ pager, paging, ...choice }: Props) {
  return (
    <PagerList
      footerTexts={MORE_BUTTON}
      pager={pager}
      paging={paging}
      extraData={choice.chosen}
      roomAbove={12}
      renderItem={item => <GroupApplyRow item={item} {...choice} />}
      emptyText="努力加载完成，但列表空空如也"
    />
  )
}
