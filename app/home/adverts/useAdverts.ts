import { useEffect, useState } from 'react'
import { type AdvertRecord, feedCalls } from '../../core/calls/feeds'
import { listen } from '../../core/events'
import { useLatest } from '../../core/hooks/useLatest'
import { service } from '../../core/service'
import { d, save } from '../../core/state'

const { advertMerchant } = service({ advertMerchant: feedCalls.advertMerchant })

/** The adverts of each position are kept, so that they show at once at the next start. */
const KEPT = { product: 'advertProductList', product2: 'advertPlazaList' } as const

/**
 * The adverts of a position of the shopping screens; null until something is known of them. `arrived`
 * is called with every list that comes.
 */
export const useAdverts = (
  position: keyof typeof KEPT,
  arrived?: (adverts: AdvertRecord[]) => void,
): AdvertRecord[] | null => {
  const key = KEPT[position]
  const [adverts, setAdverts] = useState<AdvertRecord[] | null>(d[key])
  const latest = useLatest(arrived)

  useEffect(() => {
    let gone = false
    let shown = ''
    /** An unchanged list leaves the page in view. */
    const show = (list: AdvertRecord[]) => {
      const text = JSON.stringify(list)
      if (gone || text === shown) return
      shown = text
      setAdverts(list)
      latest.current?.(list)
    }
    const ask = async () => {
      const { success, data } = await advertMerchant(d.city?.id ?? null, position)
      if (!success || !data) return
      show(data)
      save(key, data)
      if (position === 'product') d.advertMerchantList = data
    }
    if (d[key]) show(d[key])
    ask()
    const stop = listen('mainProductReload', ask)
    return () => {
      gone = true
      stop()
    }
  }, [key, position])

  return adverts
}
