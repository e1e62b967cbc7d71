import { useRef, useState } from 'react'
import { merchantCalls } from '../core/calls/merchants'
import { useChange, useListen, useMount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { service } from '../core/service'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { Enterprise } from '../core/types/enterprise'
import { FEE_PAID } from '../core/types/pushes'

const { merchantInfo } = service({ merchantInfo: merchantCalls.merchantInfo })
const REPEATS = 3

/**
 * The record of the acting enterprise, loaded at once, and again whenever a renewal has been paid; and the function that
 * asks for it once more.
 */
export const useEnterprise = (code: string, given: Enterprise | null = null) => {
  const { latest, first } = useScreen()
  const [record, setRecord] = useState(given)
  const failures = useRef(0)

  const load = async (ask = latest): Promise<void> => {
    if (!d.user || !code) return
    const answer = await ask(merchantInfo(code))
    if (!answer) return
    if (answer.success) return void (answer.data && setRecord(answer.data))
    if (failures.current++ < REPEATS) return load(ask)
    toast('获取企业信息失败')
  }
  useMount(() => load())
  useChange(code, () => load())
  useListen(FEE_PAID, () => load())
  return [record, () => load(first)] as const
}
