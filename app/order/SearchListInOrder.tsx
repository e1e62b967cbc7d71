import { useRef, useState } from 'react'
import { Page } from '../component/layout/Page'
import { SearchHeader } from '../component/search/SearchHeader'
import { CustomerOrderList, type CustomerOrderListHandle } from './list/CustomerOrderList'
import OrderMerchantManagePage, { type OrderFinderHandle } from './OrderMerchantManagePage'

export interface SearchListInOrderParams {
  /** Whose orders are searched; the user's by default. */
  type?: 'user' | 'merchant'
}

/** Finds orders by a word: those of the user, or those of his enterprise. */
export default function SearchListInOrder({ type = 'user' }: SearchListInOrderParams) {
  const [text, setText] = useState('')
  const ofUser = useRef<CustomerOrderListHandle>(null)
  const ofEnterprise = useRef<OrderFinderHandle>(null)

  const search = (word: string) => (ofUser.current ?? ofEnterprise.current)?.setKeyWord(word)
  const change = (typed: string) => {
    if (text && !typed) search('')
    setText(typed)
  }

  return (
    <Page
      scroll={false}
      header={
        <SearchHeader inputText={text} onChangedContent={change} search={search} clear={() => change('')} />
      }
    >
      {type === 'user' ? <CustomerOrderList ref={ofUser} /> : <OrderMerchantManagePage ref={ofEnterprise} />}
    </Page>
  )
}
