import type { ComponentProps } from 'react'
import { openView } from '../../core/routing/open'
import { PagerList } from '../../large_list/PagerList'
import type { PromotedMerchant } from '../types'
import { PromoterMerchantItem } from './PromoterMerchantItem'

const openEnterprise = ({ code }: PromotedMerchant) => openView('GuideRealEstate', { code })

const renderRow = (data: PromotedMerchant) => <PromoterMerchantItem data={data} onPress={openEnterprise} />

type Props = Omit<ComponentProps<typeof PagerList<PromotedMerchant>>, 'renderItem'>

/** Enterprises that came through somebody; a tap opens one's home. */
export function EnterpriseRows(props: Props) {
  return <PagerList emptyText="没有该条件的结果噢" {...props} renderItem={renderRow} />
}
