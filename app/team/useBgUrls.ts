import { useState } from 'react'
import { useMount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { merchantInfo } from './api'

/** An enterprise's background pictures: the known ones, else those that the platform has. */
export const useBgUrls = (merchantCode = '', known?: string[] | null): string[] => {
  const { latest } = useScreen()
  const [bgUrls, setBgUrls] = useState(known ?? [])
  useMount(async () => {
    if (!merchantCode || bgUrls.length) return
    const answer = await latest(merchantInfo(merchantCode))
    if (answer?.success) setBgUrls(answer.data.bgUrls ?? [])
  })
  return bgUrls
}
