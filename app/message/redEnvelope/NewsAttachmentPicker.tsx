import { newsCalls } from '../../core/calls/news'
import { listen } from '../../core/events'
import { service } from '../../core/service'
import type { NewsRecord } from '../../core/types/news'
import { NewsAttachmentItem } from '../../merchantNews/newItem/NewsItem'
import { AttachmentPicker, type AttachmentPickerProps, type AttachmentSource } from './AttachmentPicker'

const { bizUserMerchantNewList } = service(newsCalls)

const PAGE = 20
/** The status of a branch's post that the main store has not reviewed yet. */
const IN_REVIEW = 2

const posts: AttachmentSource<NewsRecord> = {
  placeholder: '搜索动态',
  emptyText: '动态页空空如也',
  nothingChosen: '请选择一条动态',
  async fetchPage(merchantCode, page, filter) {
    for (let pages = 1; ; pages++) {
      const { success, data } = await bizUserMerchantNewList({
        merchantCode,
        type: '',
        findType: 'all',
        hidden: 1,
        skip: (page + pages - 2) * PAGE,
        limit: PAGE,
        includePlatform: false,
        setMerchant: true,
        cache: false,
        filter,
      })
      if (!success) return null
      const rows = data.filter(({ status }) => status !== IN_REVIEW)
      const last = data.length !== PAGE
      if (rows.length || last) return { rows, last, next: page + pages }
    }
  },
  renderItem: (post, index, isChosen, choose) => (
    <NewsAttachmentItem
      data={post}
      itemIndex={index}
      selectedIndex={isChosen ? post.id : null}
      selectedCallback={choose}
    />
  ),
  watch: pager => [
    listen('exhibitionNewEvent', () => pager.refresh()),
    listen('merchantNewReLoad', () => pager.refresh()),
    listen('merchantNewsTypeDel', () => pager.refresh()),
    listen('merchantNewDel', deleted =>
      pager.setItems(pager.paging.items.filter(({ id }) => id !== deleted)),
    ),
  ],
}

export function NewsAttachmentPicker(props: AttachmentPickerProps<NewsRecord>) {
  return <AttachmentPicker {...props} source={posts} />
}
