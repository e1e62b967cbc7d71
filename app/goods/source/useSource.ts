import { useState } from 'react'
import { reasonOr } from '../../core/answer'
import { goodsCalls } from '../../core/calls/goods'
import { type SourceSalesData, sourceCalls } from '../../core/calls/sources'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { AGENCY_NOTICES } from '../../core/types/pushes'
import type { SourceRecord } from '../../core/types/source'

const calls = service({ ...goodsCalls, ...sourceCalls })
const RELOAD_EVENTS = ['productUpdateAgent', 'exitAgentGoodSuccess'] as const

/** A source with its sales and specifications. `renew` loads them after a change: if that fails, the old record goes. */
export const useSource = (code: string, given: SourceRecord | null) => {
  const { latest, isAsking } = useScreen()
  const [data, setData] = useState(given)
  /** Why there is no source to show. */
  const [failure, setFailure] = useState<string | null>(null)
  const [sales, setSales] = useState<SourceSalesData | null>(null)
  const specs = useAnswer(() => calls.productSpecList(code), [code])

  const load = async (hasChanged = false) => {
    setFailure(null)
    const answers = await latest(Promise.all([calls.product_info(code), calls.productSalesData(code)]))
    if (!answers) return
    const [source, sold] = answers
    if (source.success && source.data) setData(source.data)
    else {
      setFailure(reasonOr(source.message, '货源不存在'))
      if (hasChanged) setData(null)
    }
    if (sold.success) setSales(sold.data)
  }
  const renew = () => {
    load(true)
    specs.refresh()
  }
  /** For a tap that needs what a failed load has left out. */
  const loadMissing = () => {
    if (!isAsking()) load()
  }
  useMount(() => load())
  useListen(RELOAD_EVENTS, renew)
  useListen(AGENCY_NOTICES, () => load())
  return { data, failure, sales, specs, load, loadMissing, renew }
}
