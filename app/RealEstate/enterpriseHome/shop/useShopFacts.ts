import { useState } from 'react'
import { useScreen } from '../../../core/hooks/useScreen'
import { d } from '../../../core/state'
import { hasVipSystem, merchantHomeApi } from '../merchantHomeApi'

/** Loads what a shop's home shows besides the enterprise's record. */
export function useShopFacts(code: string) {
  const { latest } = useScreen()
  const [followers, setFollowers] = useState<number>()
  const [hasMembers, setHasMembers] = useState(false)
  /** False for an owner whose shop has no goods to put on a poster. */
  const [hasPosterGoods, setHasPosterGoods] = useState(true)

  const loadFollowers = async () => {
    const answer = await latest(merchantHomeApi.merchantFavoriteCount({ merchantCode: code }))
    if (answer?.success) setFollowers(answer.data.count ?? 0)
  }

  const loadFacts = () => {
    loadFollowers()
    hasVipSystem(code).then(known => known !== null && setHasMembers(known))
    if (d.user?.merchantCode !== code) return
    merchantHomeApi
      .eventFastHomePageAsync({ storeCode: code, merchantCode: code, index: 1, limit: 1 })
      .then(({ success, data }) => success && setHasPosterGoods(data.list?.length > 0))
  }

  return { followers, hasMembers, hasPosterGoods, loadFacts, loadFollowers }
}
