import { useState } from 'react'
import { reasonOr } from '../../core/answer'
import { goodsCalls } from '../../core/calls/goods'
import { type SourceSalesData, sourceCalls } from '../../core/calls/sources'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import type { ProductSpecGroup } from '../../core/types/sku'
import type { SourceRecord } from '../../core/types/source'

const calls = service({ ...goodsCalls, ...sourceCalls })
const RELOAD_EVENTS = ['productUpdateAgent', 'exitAgentGoodSuccess'] as const

/** A source with its sales and specifications. `renew` loads them after a change: if that fails, the old record goes. */
export const useSource = (code: string, given: SourceRecord | null) => {
  const { latest } = useScreen()
  const [data, setData] = useState(given)
  /** Why there is no source to show. */
  const [failure, setFailure] = useState<string | null>(null)
  const [sales, setSales] = useState<SourceSalesData | null>(null)
  const [productSpecList, setSpecList] = useState<ProductSpecGroup[]>([])

  const load = async (hasChanged = false) => {
    setFailure(null)
    const answers = await latest(
      Promise.all([calls.product_info(code), calls.productSalesData(code), calls.productSpecList(code)]),
    )
    if (!answers) return
    const [source, sold, specs] = answers
    if (source.success && source.data) setData(source.data)
    else {
      setFailure(reasonOr(source.message, '货源不存在'))
      if (hasChanged) setData(null)
    }
    if (sold.success) setSales(sold.data)
    if (specs.success) setSpecList(specs.data)
  }
  const renew = () => load(true)
  useMount(() => load())
  useListen(RELOAD_EVENTS, renew)
  return { data, failure, sales, productSpecList, load, renew }
}
