import { useRef, useState } from 'react'
import { merchantCalls } from '../core/calls/merchants'
import { useListen, useMount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { service } from '../core/service'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { Enterprise } from '../core/types/enterprise'

const { merchantInfo } = service({ merchantInfo: merchantCalls.merchantInfo })
const REPEATS = 3

/**
 * The record of the acting enterprise, loaded at once, and again whenever a renewal has been paid; and the function that
 * loads it, unless it is on its way.
 */
export const useEnterprise = (code: string, given: Enterprise | null = null) => {
  const { latest, isAsking } = useScreen()
  const [record, setRecord] = useState(given)
  const failures = useRef(0)

  const load = async (): Promise<void> => {
    if (!d.user || !code) return
    const answer = await latest(merchantInfo(code))
    if (!answer) return
    if (answer.success) return void (answer.data && setRecord(answer.data))
    if (failures.current++ < REPEATS) return load()
    toast('获取企业信息失败')
  }
  useMount(load)
  useListen('pastDuePay', load)
  const loadAgain = () => {
    if (!isAsking()) load()
  }
  return [record, loadAgain] as const
}
