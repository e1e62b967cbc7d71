import { useState } from 'react'
import { merchantCalls } from '../../../core/calls/merchants'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { service } from '../../../core/service'
import type { Enterprise } from '../../../core/types/enterprise'

const { merchantInfo } = service({ merchantInfo: merchantCalls.merchantInfo })

type Publisher = Partial<Enterprise> | null | undefined

/**
 * The enterprise for which a form publishes: the opener's record, else the one with this code, which is loaded.
 * Of an enterprise that is managed by delegation, the opener may know the code alone. The second value loads it again.
 */
export const usePublisher = (
  given: Publisher,
  code: string | null | undefined,
  onLoaded: (enterprise: Enterprise) => void,
): [Publisher, () => Promise<void>] => {
  const { first } = useScreen()
  const [merchantData, setMerchantData] = useState(given)
  const load = async () => {
    if (given?.merchantType || !code) return
    const answer = await first(merchantInfo(code))
    if (!answer?.success) return
    setMerchantData(answer.data)
    onLoaded(answer.data)
  }
  useMount(load)
  return [merchantData, load]
}
