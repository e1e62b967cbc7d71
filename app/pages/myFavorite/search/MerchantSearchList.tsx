import { useState } from 'react'
import { Page } from '../../../component/layout/Page'
import { d } from '../../../core/state'
import { MerchantList } from '../MerchantList'
import { merchantPages } from '../merchantPages'
import { findMerchants } from './searchApi'

const pagesOf = (text: string | null) =>
  merchantPages(({ skip, limit }) => findMerchants(text, skip, limit), { limit: 20 })

/** All enterprises that the present search finds. */
export default function MerchantSearchList() {
  const [text] = useState(d.search)
  return (
    <Page title="相关企业" back scroll={false}>
      <MerchantList query={text} pagesOf={pagesOf} emptyText="努力搜索完成，但列表空空如也" />
    </Page>
  )
}
